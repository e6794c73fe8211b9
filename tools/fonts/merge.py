#!/usr/bin/python3
"""Joins fonts for different scripts into one: merge.py OUT FONT... The first font sets the line height."""
import sys

from fontTools.merge import Merger
from fontTools.ttLib import TTFont

out, *sources = sys.argv[1:]
merged, first = Merger().merge(sources), TTFont(sources[0])
for table, names in {
    "hhea": ["ascent", "descent", "lineGap"],
    "OS/2": ["sTypoAscender", "sTypoDescender", "sTypoLineGap", "usWinAscent", "usWinDescent"],
}.items():
    for name in names:
        setattr(merged[table], name, getattr(first[table], name))
merged.save(out)
