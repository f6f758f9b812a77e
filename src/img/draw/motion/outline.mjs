// Turns the path of an SVG shape into the curves of which Lottie draws it.

/** How many numbers each command of a path takes. */
const counts = { M: 2, L: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, T: 2, A: 7 };

/** Hands an elliptical arc that begins at `x, y` to `curveTo`, as cubic curves. */
function arc(x, y, [givenRadiusX, givenRadiusY, tilt, isLarge, isClockwise, endX, endY], curveTo) {
  const angle = (tilt * Math.PI) / 180;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);

  // From here on, positions count from the middle between both ends, along the axes of the ellipse.
  const halfX = (x - endX) / 2;
  const halfY = (y - endY) / 2;
  const startX = cos * halfX + sin * halfY;
  const startY = cos * halfY - sin * halfX;
  // An ellipse too small to reach both ends grows until it does.
  const growth = Math.max(1, Math.hypot(startX / givenRadiusX, startY / givenRadiusY));
  const radiusX = givenRadiusX * growth;
  const radiusY = givenRadiusY * growth;
  const offset = Math.sqrt(Math.max(0, (radiusX * radiusY) ** 2 / ((radiusX * startY) ** 2 + (radiusY * startX) ** 2) - 1));
  const side = isLarge === isClockwise ? -1 : 1;
  const centerX = (side * offset * radiusX * startY) / radiusY;
  const centerY = (-side * offset * radiusY * startX) / radiusX;

  const from = Math.atan2((startY - centerY) / radiusY, (startX - centerX) / radiusX);
  let turn = Math.atan2((-startY - centerY) / radiusY, (-startX - centerX) / radiusX) - from;
  if (isClockwise && turn < 0) turn += 2 * Math.PI;
  if (!isClockwise && turn > 0) turn -= 2 * Math.PI;

  /** Where a point of the circle with radius 1 lies in the picture. */
  function place(unitX, unitY) {
    const alongX = radiusX * unitX + centerX;
    const alongY = radiusY * unitY + centerY;
    return [cos * alongX - sin * alongY + (x + endX) / 2, sin * alongX + cos * alongY + (y + endY) / 2];
  }
  // One cubic curve follows about a quarter of a circle.
  const count = Math.ceil(Math.abs(turn) / 1.6);
  const reach = (4 / 3) * Math.tan(turn / count / 4);
  for (let index = 0; index < count; index++) {
    const first = from + (turn * index) / count;
    const last = first + turn / count;
    const firstX = Math.cos(first);
    const firstY = Math.sin(first);
    const lastX = Math.cos(last);
    const lastY = Math.sin(last);
    curveTo(
      ...place(firstX - reach * firstY, firstY + reach * firstX),
      ...place(lastX + reach * lastY, lastY - reach * lastX),
      ...place(lastX, lastY),
    );
  }
}

/**
 * The pieces of a path, with Lottie's names: corners `v`, from each of them the control points of the curve that arrives (`i`) and of the one
 * that leaves (`o`), and whether the piece is closed (`c`).
 */
export function outline(d) {
  const pieces = [];
  let piece;
  let x = 0;
  let y = 0;
  /** The last control point, which S and T mirror. */
  let control;
  let previous = '';

  function curveTo(leaveX, leaveY, arriveX, arriveY, endX, endY) {
    piece.o[piece.o.length - 1] = [leaveX - x, leaveY - y];
    piece.v.push([endX, endY]);
    piece.i.push([arriveX - endX, arriveY - endY]);
    piece.o.push([0, 0]);
    x = endX;
    y = endY;
  }

  const commands = {
    M(startX, startY) {
      x = startX;
      y = startY;
      piece = { i: [[0, 0]], o: [[0, 0]], v: [[x, y]], c: false };
      pieces.push(piece);
    },
    L: (endX, endY) => curveTo(x, y, endX, endY, endX, endY),
    H: (endX) => curveTo(x, y, endX, y, endX, y),
    V: (endY) => curveTo(x, y, x, endY, x, endY),
    C(leaveX, leaveY, arriveX, arriveY, endX, endY) {
      curveTo(leaveX, leaveY, arriveX, arriveY, endX, endY);
      control = [arriveX, arriveY];
    },
    S: (...numbers) => commands.C(2 * x - control[0], 2 * y - control[1], ...numbers),
    Q(controlX, controlY, endX, endY) {
      const towards = (from, to) => from + ((to - from) * 2) / 3;
      curveTo(towards(x, controlX), towards(y, controlY), towards(endX, controlX), towards(endY, controlY), endX, endY);
      control = [controlX, controlY];
    },
    T: (endX, endY) => commands.Q(2 * x - control[0], 2 * y - control[1], endX, endY),
    A: (...numbers) => arc(x, y, numbers, curveTo),
  };

  function close() {
    piece.c = true;
    const first = piece.v[0];
    const last = piece.v.at(-1);
    // A path that has come back to its start would have that corner twice.
    if (piece.v.length > 1 && Math.hypot(first[0] - last[0], first[1] - last[1]) < 0.05) {
      piece.i[0] = piece.i.at(-1);
      for (const list of [piece.i, piece.o, piece.v]) list.pop();
    }
    [x, y] = first;
  }

  for (const [, command, rest] of d.matchAll(/([A-Za-z])([^A-Za-z]*)/g)) {
    if (command === 'Z') {
      close();
      continue;
    }
    const numbers = (rest.match(/-?(\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    for (let index = 0; index < numbers.length; index += counts[command]) {
      if (!/[CSQT]/.test(previous)) control = [x, y];
      commands[command](...numbers.slice(index, index + counts[command]));
      previous = command;
    }
  }
  return pieces;
}

/** The box round the pieces of a path, `[x, y, width, height]`, measured in eight steps along each curve. */
export function boxAround(pieces) {
  const points = [];
  for (const { i: arrivals, o: departures, v: corners, c: isClosed } of pieces) {
    corners.forEach((corner, index) => {
      const isLast = index === corners.length - 1;
      const nextIndex = isLast ? (isClosed ? 0 : index) : index + 1;
      const next = corners[nextIndex];
      for (let t = 0; t <= 1; t += 0.125) {
        const at = (axis) =>
          (1 - t) ** 3 * corner[axis] +
          3 * (1 - t) ** 2 * t * (corner[axis] + departures[index][axis]) +
          3 * (1 - t) * t * t * (next[axis] + arrivals[nextIndex][axis]) +
          t ** 3 * next[axis];
        points.push([at(0), at(1)]);
      }
    });
  }
  const allX = points.map(([x]) => x);
  const allY = points.map(([, y]) => y);
  const left = Math.min(...allX);
  const top = Math.min(...allY);
  return [left, top, Math.max(...allX) - left, Math.max(...allY) - top];
}
