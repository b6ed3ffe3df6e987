import { createRequire } from 'node:module';
import { buffer } from 'node:stream/consumers';

import PDFDocument from 'pdfkit';

import { formatDay } from '../http/formatDay';
import { type Reader } from '../http/reader';
import { drawLines, type Line } from './lines';
import { BRAND, FOOT, GREY, INK, LEFT, LINE, LINK, LOGO, PALE, WIDTH } from './look';
import { frameTexts } from './texts';

const packages = createRequire(import.meta.url);
const REGULAR = packages.resolve('@expo-google-fonts/work-sans/400Regular/WorkSans_400Regular.ttf');
const STRONG = packages.resolve('@expo-google-fonts/work-sans/600SemiBold/WorkSans_600SemiBold.ttf');
/** For names with letters that Work Sans lacks, such as Greek and Cyrillic ones. */
const OTHER_LETTERS = packages.resolve('pdfjs-dist/standard_fonts/LiberationSans-Bold.ttf');

interface Front {
  reader: Reader;
  title: string;
  created: Date;
  /** The user's time zone, in which `created` is shown. */
  timeZone: string;
  /** Printed in the footer of each page and in the last section. */
  note: string;
}

/** The space between facts that stand side by side, in points. */
const GAP = 9;

/** The width to which the widest facts must shrink so that all fit into `room`; `Infinity` if they fit as they are. */
function mostForEach(widths: readonly number[], room: number): number {
  let left = room;
  for (const [index, width] of widths.toSorted((a, b) => a - b).entries()) {
    const share = left / (widths.length - index);
    if (width > share) {
      return share;
    }
    left -= width;
  }
  return Infinity;
}

/** Starts a PDF report for the doctor. Each call of a returned function adds its part below the earlier ones. */
export function openReport({ reader: { language, origin }, title, created, timeZone, note }: Front) {
  const said = frameTexts[language];
  const doc = new PDFDocument({
    size: 'A4',
    margins: { top: 48, bottom: 60, left: LEFT, right: LEFT },
    bufferPages: true, // the footer needs the number of pages
    font: REGULAR, // must be set here: pdfkit would otherwise start with Helvetica, which is not embedded
    subset: 'PDF/UA',
    pdfVersion: '1.7',
    tagged: true,
    displayTitle: true,
    lang: language,
    info: { Title: title, Author: 'Kelvo', CreationDate: created },
  } as object); // the types know neither PDF/UA nor tagged tables
  const content = buffer(doc);
  doc.registerFont('regular', REGULAR).registerFont('strong', STRONG).registerFont('other letters', OTHER_LETTERS);

  // Screen readers read what is tagged, in this order, and skip what is decoration.
  const root = doc.struct('Document');
  doc.addStructure(root);
  const tag = (type: string, draw: () => void, options: object = {}) => void root.add(doc.struct(type as 'P', options, [draw]));
  const decorate = (draw: () => void, type = 'Layout') => {
    doc.markContent('Artifact', { type } as object);
    draw();
    doc.endMarkedContent();
  };
  const style = (size: number, color = INK, face = 'regular') => doc.font(face).fontSize(size).fillColor(color);
  const rule = (y: number) =>
    doc
      .moveTo(LEFT, y)
      .lineTo(LEFT + WIDTH, y)
      .lineWidth(0.75)
      .stroke(LINE);

  /** Starts a new page if less than `height` is left, so that a heading, for example, doesn't stand alone at the end of a page. */
  const makeRoom = (height: number) => {
    if (doc.y > FOOT - height) {
      doc.addPage();
    }
  };

  decorate(() => {
    doc.save().translate(LEFT, 44).scale(0.4);
    doc.path(LOGO.disc).fill(BRAND).path(LOGO.letter).fill('#fff').restore();
    style(15, INK, 'strong').text('Kelvo', LEFT + 41, 51);
    style(9, GREY).text(`${said.created} ${formatDay(created, language, timeZone)}`, LEFT, 55, { width: WIDTH, align: 'right' });
    rule(90);
  });
  tag('H1', () => style(24, INK, 'strong').text(title, LEFT, 108));

  /** @param following the height of the content that must be on the same page as the heading */
  const heading = (text: string, following = 90) => {
    makeRoom(following + 20);
    doc.y += 20;
    tag('H2', () => style(13, INK, 'strong').text(text, LEFT, doc.y, { width: WIDTH }));
    doc.y += 5;
  };
  const paragraph = (text: string, name?: string) => {
    makeRoom(70);
    if (name) {
      tag('H3', () => style(10, INK, 'strong').text(name, LEFT, doc.y, { width: WIDTH, lineGap: 2 }));
    }
    tag('P', () => style(10).text(text, LEFT, doc.y, { width: WIDTH, lineGap: 3 }));
    doc.y += 6;
  };

  /**
   * The text with the font that can print it. Empty if no font has all of its letters: a part of a name could be another patient's name.
   * Other characters that the font lacks, such as emojis, are left out, because they would be printed as empty boxes.
   */
  const writable = (text: string) => {
    const signs = [...text.normalize('NFC')];
    for (const face of ['strong', 'other letters']) {
      const { font } = (style(10, INK, face) as unknown as { _font: { font: { hasGlyphForCodePoint(code: number): boolean } } })._font;
      const isThere = (sign: string) => font.hasGlyphForCodePoint(sign.codePointAt(0) ?? 0);
      if (signs.every((sign) => isThere(sign) || !/[\p{L}\p{M}\p{N}]/u.test(sign) || sign === '\uFE0F')) {
        const written = signs.filter(isThere).join('').replaceAll(/\s+/g, ' ').trim();
        return written ? [{ face, text: written }] : [];
      }
    }
    return [];
  };

  return {
    heading,
    paragraph,

    /** Prints a few short facts side by side. Of several values, the first one that the fonts can print is used. */
    facts(given: readonly (readonly [name: string, ...values: string[]])[]) {
      const facts = given.map(([name, ...values]) => [name, values.flatMap(writable)[0] ?? { face: 'strong', text: '–' }] as const);
      const top = doc.y + 10;
      const room = WIDTH - 18;
      const wanted = facts.map(
        ([name, { face, text }]) => GAP + Math.max(style(8.5).widthOfString(name), style(10.5, INK, face).widthOfString(text)),
      );
      const most = mostForEach(wanted, room);
      const widths = wanted.map((width) => Math.min(width, most));
      const free = room - widths.reduce((sum, width) => sum + width, 0);
      decorate(() => doc.roundedRect(LEFT, top, WIDTH, 50, 6).fill(PALE));
      let x = LEFT + 14;
      for (const [index, [name, { face, text }]] of facts.entries()) {
        const width = (widths[index] ?? 0) + free / facts.length;
        tag('P', () => {
          style(8.5, GREY).text(name, x, top + 11);
          style(10.5, INK, face).text(text, x, top + 24, { width: width - GAP + 1, height: 12, ellipsis: true });
        });
        x += width;
      }
      doc.y = top + 50;
    },

    space(height: number) {
      doc.y += height;
    },

    /**
     * The first column is text, the others are short. The first row is the head.
     * @param widths of all columns but the first, which takes the rest
     */
    table(widths: readonly number[], [head = [], ...rows]: readonly (readonly string[])[]) {
      const cells = (row: readonly string[], isHead: boolean) =>
        row.map((text, column) => ({
          text,
          align: { x: column === 0 ? 'left' : 'right' },
          padding: { top: 6, bottom: 6, left: column === 0 ? 0 : 6, right: 0 },
          textColor: isHead ? GREY : INK,
          font: { src: isHead || column === 0 ? 'strong' : 'regular', size: isHead ? 8.5 : 10 },
          type: isHead || column === 0 ? 'TH' : 'TD',
          scope: isHead ? 'Column' : 'Row',
        }));
      const columns = [widths.reduce((rest, width) => rest - width, WIDTH), ...widths];
      // Without kerning: with it, a text can measure less as a whole than in its parts, so its cell would be too narrow and cut it off.
      const textOptions = { features: { tnum: true, kern: false } } as object;
      const heightOf = (row: ReturnType<typeof cells>) => {
        const heights = row.map(({ text, font, padding }, column) =>
          style(font.size, INK, font.src).heightOfString(text, { ...textOptions, width: (columns[column] ?? 0) - padding.left }),
        );
        return Math.max(...heights) + 13;
      };
      const draw = (data: ReturnType<typeof cells>[]) => {
        const defaultStyle = { border: { top: 0, left: 0, right: 0, bottom: 0.75 }, borderColor: LINE, textOptions };
        doc.x = LEFT;
        doc.table({ structParent: root, columnStyles: columns, defaultStyle, data } as object);
      };

      const names = cells(head, true);
      let part = [names];
      let end = doc.y + heightOf(names);
      for (const row of rows.map((texts) => cells(texts, false))) {
        end += heightOf(row);
        if (end > doc.page.maxY()) {
          // The head is repeated on each page: numbers without column names would be meaningless.
          if (part.length > 1) {
            draw(part);
          }
          doc.addPage();
          part = [names];
          end = doc.y + heightOf(names) + heightOf(row);
        }
        part.push(row);
      }
      draw(part);
    },

    /** @param description what screen readers say in place of the chart */
    lines(lines: readonly Line[], steps: readonly string[], description: string) {
      const height = 150;
      makeRoom(height + 26); // below the end of the page, each label would start a new page
      const top = doc.y + 8;
      const draw = () => drawLines(doc, { top, height, lines, steps });
      tag('Figure', draw, { alt: description, bbox: [LEFT, top, LEFT + WIDTH, top + height + 18] });
      doc.y = top + height + 26;
    },

    /** Adds the section about the source of the data and the footers with page numbers. Resolves to the finished PDF. */
    async finish(): Promise<Uint8Array<ArrayBuffer>> {
      heading(said.about);
      paragraph(`${said.source} ${note}`);
      tag('Link', () => style(10, LINK).text(said.help, LEFT, doc.y, { link: `${origin}/help`, underline: true, lineGap: 4 }));
      const { count } = doc.bufferedPageRange();
      for (let page = 0; page < count; page += 1) {
        doc.switchToPage(page);
        doc.page.margins.bottom = 0; // otherwise, text in the footer would start a new page
        decorate(() => {
          rule(FOOT);
          style(8, GREY).text(note, LEFT, FOOT + 8, { lineBreak: false });
          style(8, GREY).text(said.page(page + 1, count), LEFT, FOOT + 8, { width: WIDTH, align: 'right' });
        }, 'Pagination');
      }
      root.end();
      doc.end();
      return new Uint8Array(await content);
    },
  };
}
export type ReportPages = ReturnType<typeof openReport>;
