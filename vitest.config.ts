import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";

export default defineConfig({
  resolve: {
    alias: { "@": fileURLToPath(new URL(".", import.meta.url)).replace(/\/$/, "") },
    // platform/x resolves to its in-memory version
    extensions: [".memory.ts", ".ts", ".tsx", ".js", ".mjs", ".json"],
  },
  test: {
    include: ["**/*.test.ts"],
    exclude: ["node_modules", "dist", "e2e", "android", ".cache"],
    environment: "node",
    setupFiles: "testing/sinovKuni.ts",
    // Random runs and a whole sample farm take seconds on a busy machine
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
