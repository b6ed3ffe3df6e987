import { GREY, INK, LEFT, LINE, WIDTH } from './look';

const COLORS = ['#1E8080', '#C2562A', '#5B5BB5'];
/** The width on the right for the names of the lines. */
const NAMES = 118;

export interface Line {
  name: string;
  /** One value from 0 to 10 for each step; `undefined` where there are no data. */
  values: readonly (number | undefined)[];
}

interface Chart {
  top: number;
  height: number;
  lines: readonly Line[];
  /** The labels of the horizontal axis. */
  steps: readonly string[];
}

/** Draws up to three lines. Each has its name at its end, so that the chart can also be read in black and white. */
export function drawLines(doc: PDFKit.PDFDocument, { top, height, lines, steps }: Chart): void {
  const [left, right] = [LEFT + 18, LEFT + WIDTH - NAMES];
  const x = (step: number) => left + 14 + ((right - left - 28) * step) / Math.max(steps.length - 1, 1);
  const y = (value: number) => top + height - (height * value) / 10;
  const small = (color: string, face = 'regular', size = 8) => doc.font(face).fontSize(size).fillColor(color);

  for (const value of [0, 2, 4, 6, 8, 10]) {
    doc
      .moveTo(left, y(value))
      .lineTo(right, y(value))
      .lineWidth(value ? 0.5 : 1)
      .stroke(value ? LINE : GREY);
    small(GREY).text(String(value), LEFT - 4, y(value) - 5, { width: 16, align: 'right', lineBreak: false });
  }
  for (const [step, text] of steps.entries()) {
    small(GREY).text(text, x(step) - 24, top + height + 5, { width: 48, align: 'center', lineBreak: false });
  }

  const drawn = lines.map(({ name, values }, index) => {
    const points = values.flatMap((value, step) => (value === undefined ? [] : [{ step, value }]));
    return { name, points, color: COLORS[index % COLORS.length] ?? INK, end: points.at(-1)?.value ?? 0 };
  });
  // Names of lines that end close together are moved up, beginning with the lowest line. `free` is the limit for the next name.
  let free = Infinity;
  for (const { name, points, color, end } of drawn.toSorted((a, b) => a.end - b.end)) {
    for (const [index, { step, value }] of points.entries()) {
      // A step without a value leaves a gap.
      const draw = points[index - 1]?.step === step - 1 ? doc.lineTo : doc.moveTo;
      draw.call(doc, x(step), y(value));
    }
    doc.lineWidth(1.75).lineJoin('round').stroke(color);
    for (const { step, value } of points) {
      doc.circle(x(step), y(value), 2.4).fill(color);
    }
    free = Math.min(free - 13, y(end) - 6);
    small(color, 'strong', 9).text(name, right + 6, free, { width: NAMES - 6, height: 12, ellipsis: true });
  }
}
