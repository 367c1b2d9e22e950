#!/usr/bin/env python3
"""Makes the text fonts of the app in assets/fonts, each named after its family.

Needs Debian's python3-fonttools. Manrope lacks the Uzbek letters ʻ and ʼ: without them every oʻ and gʻ of a page
title would fall into another font, so they get the shapes of its ‘ and ’. Its ‘ is a mirrored ’, which reads as a
slip in the middle of a word: it becomes the ’ turned round.
"""

from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

MANBA = Path("node_modules/@expo-google-fonts")
PAPKA = Path("assets/fonts")
SHRIFTLAR = {
    "VexoraRegular": "inter/400Regular/Inter_400Regular.ttf",
    "VexoraSemiBold": "inter/600SemiBold/Inter_600SemiBold.ttf",
    "VexoraBold": "inter/700Bold/Inter_700Bold.ttf",
    "VexoraExtraBold": "inter/800ExtraBold/Inter_800ExtraBold.ttf",
    "ManropeBold": "manrope/700Bold/Manrope_700Bold.ttf",
    "ManropeExtraBold": "manrope/800ExtraBold/Manrope_800ExtraBold.ttf",
}
TENG = {0x02BB: 0x2018, 0x02BC: 0x2019}
BELGILAR = [
    *range(0x0020, 0x0180),
    *(ord(harf) for harf in "ǴǵƏəΣ"),
    *range(0x02B0, 0x0370),
    *range(0x0400, 0x0500),
    *range(0x2000, 0x2C00),
]
# What texts are drawn with by themselves, and the digits of one width
XUSUSIYATLAR = ["calt", "ccmp", "kern", "locl", "mark", "mkmk", "tnum"]



def tirnoqni_bur(shrift):
    """Draws the ‘ anew: the ’ turned by half a circle about its middle."""
    nomlar, glif = shrift.getBestCmap(), shrift["glyf"]
    chap, ong = glif[nomlar[0x2018]], glif[nomlar[0x2019]]
    nuqtalar, chap.endPtsOfContours, chap.flags = ong.getCoordinates(glif)
    nuqtalar.scale((-1, -1))
    nuqtalar.translate((ong.xMin + ong.xMax, ong.yMin + ong.yMax))
    chap.coordinates = nuqtalar
    chap.numberOfContours = len(chap.endPtsOfContours)
    chap.removeHinting()
    shrift["hmtx"][nomlar[0x2018]] = shrift["hmtx"][nomlar[0x2019]]


PAPKA.mkdir(parents=True, exist_ok=True)
for oila, yol in SHRIFTLAR.items():
    shrift = TTFont(MANBA / yol, recalcTimestamp=False)
    if oila.startswith("Manrope"):
        tirnoqni_bur(shrift)
    for jadval in shrift["cmap"].tables:
        if not jadval.isUnicode():
            continue
        for harf, oxshash in TENG.items():
            if harf not in jadval.cmap and oxshash in jadval.cmap:
                jadval.cmap[harf] = jadval.cmap[oxshash]
    tanlov = Subsetter(
        Options(layout_features=XUSUSIYATLAR, notdef_outline=True, name_IDs=["*"], recalc_timestamp=False)
    )
    tanlov.populate(unicodes=BELGILAR)
    tanlov.subset(shrift)
    shrift.save(PAPKA / f"{oila}.ttf")
for oila in ("inter", "manrope"):
    (PAPKA / f"OFL-{oila}.txt").write_bytes((MANBA / oila / "LICENSE_FONT").read_bytes())
