// The shape of the islands, defined by the cells where players may build: there must be land below all of
// them. Lengths are points of the island view, y up. Outlines are [x, y] lists.
export const gridSize = 180;
const cell = {w: 64, h: 32};

// First column, first row, last column, last row: the free areas of the island grid.
const freeAreas = `
81 82 107 106, 86 69 99 81, 79 84 80 103, 84 107 106 109, 108 85 111 104, 100 77 103 81, 78 84 78 102, 76 83 81 106, 78 80 85 83,
82 77 85 80, 85 78 86 80, 77 106 81 108, 99 76 105 86, 104 77 108 83, 108 80 112 110, 112 84 117 105, 81 106 111 112, 84 112 109 114,
77 40 101 58, 76 41 76 56, 81 59 100 62, 102 42 103 56, 79 38 99 39, 80 37 97 37, 79 57 82 60, 81 36 96 36, 77 38 79 40, 85 63 91 63,
58 58 70 69, 58 70 69 72, 61 73 61 78, 58 73 60 75, 71 60 71 69, 38 79 61 99, 39 76 61 78, 36 81 37 99, 31 88 37 99, 43 100 57 102,
30 121 57 144, 33 117 54 120, 58 128 59 142, 28 123 29 138, 33 145 54 146, 35 147 51 148, 58 123 59 127, 60 124 61 149, 62 126 62 138,
24 123 35 149, 26 118 32 123, 28 141 57 154, 32 153 52 157, 86 115 103 115, 22 125 24 144, 55 141 61 151, 62 126 63 146, 76 126 88 138,
75 127 75 136, 89 129 90 136, 78 139 87 139, 78 125 86 125, 135 132 163 165, 129 136 135 159, 163 142 170 159, 137 165 162 168,
136 129 164 133, 151 123 163 131, 131 133 136 137, 131 159 136 163, 163 159 167 163, 163 138 168 142, 117 29 143 51, 117 26 142 28,
108 45 116 52, 120 52 139 55, 144 30 145 49, 119 24 140 25, 114 29 116 44, 121 20 149 56, 149 25 155 51, 124 17 146 19, 127 57 146 59,
12 9 44 41, 17 6 39 8, 45 12 48 36, 49 15 49 35, 16 42 42 43, 9 12 11 37, 19 44 38 45, 31 51 42 62, 43 53 43 61, 33 63 41 63,
32 50 40 50, 30 53 30 59, 23 102 36 113, 25 101 34 101, 29 96 34 101, 67 43 72 48, 65 43 66 47, 53 69 60 77, 57 59 57 68, 40 75 52 75,
22 103 22 111, 111 105 114 109, 44 36 47 39`
  .trim()
  .split(',')
  .map(area => area.trim().split(/\s+/).map(Number));

// Converts cell coordinates, which may be fractions, to a point. (x, y) gives the lower corner of cell (x, y),
// (x - 1, y - 1) its upper corner.
export const pointOf = (x, y) => [(cell.w / 2) * (x - y + gridSize), (cell.h / 2) * (2 * gridSize - x - y - 2)];

export function freeCells() {
  const cells = new Set();
  for (const [x0, y0, x1, y1] of freeAreas) for (let x = x0; x <= x1; x++) for (let y = y0; y <= y1; y++) cells.add(x * gridSize + y);
  return [...cells].map(key => [Math.floor(key / gridSize), key % gridSize]);
}
