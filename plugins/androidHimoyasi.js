const { withAndroidManifest, withAppBuildGradle, AndroidConfig } = require("expo/config-plugins");

/**
 * The template signs release builds with a debug key that anybody has: whoever signs with it can make an "update"
 * that installs over the app and reads its data. Without it a release build is unsigned until it gets its own key.
 */
function debugImzosiz(gradle) {
  const boshi = gradle.search(/\brelease\s*\{/);
  if (boshi < 0) throw new Error("androidHimoyasi: build.gradle has no release block");
  const chiqarish = gradle.slice(boshi).replace(/^\s*signingConfig\s+signingConfigs\.debug\s*$\n?/m, "");
  if (chiqarish.includes("signingConfigs.debug")) {
    throw new Error("androidHimoyasi: the release build would still be signed with the debug key");
  }
  return gradle.slice(0, boshi) + chiqarish;
}

module.exports = function androidHimoyasi(config) {
  const imzosiz = withAppBuildGradle(config, (c) => {
    c.modResults.contents = debugImzosiz(c.modResults.contents);
    return c;
  });
  return withAndroidManifest(imzosiz, (c) => {
    // Up to Android 10 an app that names our affinity can lay its own sign-in page over ours.
    AndroidConfig.Manifest.getMainActivityOrThrow(c.modResults).$["android:taskAffinity"] = "";
    return c;
  });
};
