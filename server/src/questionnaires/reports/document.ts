import { createRequire } from 'node:module';
import { buffer } from 'node:stream/consumers';

import PDFDocument from 'pdfkit';

import { type Reader } from '../../http/reader';
import { type Completed } from '../submissions';
import { resultsOf, signsOf } from './results';
import { reportTexts } from './texts';

const INK = '#150B2C';
const GREY = '#505B7D';
const LINE = '#D5DCE4';
const PALE = '#EDF3F5';
const BRAND = '#01B3A8';
/** The brand's own colour is too pale for text. */
const LINK = '#1E6E6E';
const LEFT = 56;
const WIDTH = 483;
const FOOT = 792;

const LOGO = {
  disc: 'M41 0C62 0 80 15 80 39c0 25-15 41-40 41C16 80 0 65 0 41 0 16 18 0 41 0Z',
  letter:
    'M27 18c3 0 5 2 5 5v13.5c8-1 13.5-6 15.5-14.5 .7-3 3-4.5 5.8-4 3 .6 4.7 3.2 4 6.2-1.7 7.3-5.3 12.7-10.6 16 5.6 3 9.3 8 11.1 14.8 .8 3-.8 5.7-3.7 6.5-2.9 .7-5.4-.8-6.2-3.8C45.8 49.9 40.5 46 32 45.4V57c0 3-2 5-5 5s-5-2-5-5V23c0-3 2-5 5-5Z',
};

const packages = createRequire(import.meta.url);
const REGULAR = packages.resolve('@expo-google-fonts/work-sans/400Regular/WorkSans_400Regular.ttf');
const STRONG = packages.resolve('@expo-google-fonts/work-sans/600SemiBold/WorkSans_600SemiBold.ttf');

export interface Subject {
  /** The user's. */
  name: string;
  timeZone: string;
  created: Date;
}

/** The reports as a PDF for the doctor: how the scores have changed, and what the latest one says. There has to be one. */
export async function reportDocument(
  reports: readonly Completed[],
  subject: Subject,
  { language, origin }: Reader,
): Promise<Uint8Array<ArrayBuffer>> {
  const [first, latest] = [reports[0], reports.at(-1)];
  if (!first || !latest) {
    throw new RangeError('There is nothing to report.');
  }
  const said = reportTexts[language];
  const day = (moment: Date | string, options: Intl.DateTimeFormatOptions = {}) =>
    new Date(moment).toLocaleDateString(language === 'de' ? 'de-DE' : 'en-GB', {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
      timeZone: subject.timeZone,
      ...options,
    });

  const doc = new PDFDocument({
    size: 'A4',
    margins: { top: 48, bottom: 60, left: LEFT, right: LEFT },
    bufferPages: true, // the footer needs the number of pages
    font: REGULAR, // from the first moment: else Helvetica gets in, which is not embedded
    subset: 'PDF/UA',
    pdfVersion: '1.7',
    tagged: true,
    displayTitle: true,
    lang: language,
    info: { Title: said.title, Author: 'Kelvo', CreationDate: subject.created },
  } as object); // the types know neither PDF/UA nor tagged tables
  const content = buffer(doc);
  doc.registerFont('regular', REGULAR).registerFont('strong', STRONG);

  // Screen readers read what is tagged, in this order, and skip what is decoration.
  const root = doc.struct('Document');
  doc.addStructure(root);
  const tag = (type: string, draw: () => void) => void root.add(doc.struct(type as 'P', {}, [draw]));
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

  /** So that nothing stands alone at the end of a page. */
  const makeRoom = (height: number) => {
    if (doc.y > FOOT - height) {
      doc.addPage();
    }
  };
  const heading = (text: string) => {
    makeRoom(110);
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

  /** The first column is text, the others are short. */
  function table(widths: number[], [head = [], ...rows]: string[][]) {
    const cells = (row: string[], isHead: boolean) =>
      row.map((text, column) => ({
        text,
        align: { x: column === 0 ? 'left' : 'right' },
        padding: { top: 6, bottom: 6, left: column === 0 ? 0 : 6, right: 0 },
        textColor: isHead ? GREY : INK,
        font: { src: isHead || column === 0 ? 'strong' : 'regular', size: isHead ? 8.5 : 10 },
        type: isHead || column === 0 ? 'TH' : 'TD',
        scope: isHead ? 'Column' : 'Row',
      }));
    doc.x = LEFT;
    doc.table({
      structParent: root,
      columnStyles: widths,
      defaultStyle: {
        border: { top: 0, left: 0, right: 0, bottom: 0.75 },
        borderColor: LINE,
        // With kerning a text can measure less as a whole than in its parts, and its cell cuts it.
        textOptions: { features: { tnum: true, kern: false } },
      },
      data: [cells(head, true), ...rows.map((row) => cells(row, false))],
    } as object);
  }

  decorate(() => {
    doc.save().translate(LEFT, 44).scale(0.4);
    doc.path(LOGO.disc).fill(BRAND).path(LOGO.letter).fill('#fff').restore();
    style(15, INK, 'strong').text('Kelvo', LEFT + 41, 51);
    style(9, GREY).text(`${said.created} ${day(subject.created)}`, LEFT, 55, { width: WIDTH, align: 'right' });
    rule(90);
  });
  tag('H1', () => style(24, INK, 'strong').text(said.title, LEFT, 108));

  const facts = [
    [said.name, subject.name],
    [said.from, day(first.submission.completed)],
    [said.until, day(latest.submission.completed)],
  ] as const;
  const top = doc.y + 10;
  decorate(() => doc.roundedRect(LEFT, top, WIDTH, 50, 6).fill(PALE));
  for (const [index, [name, value]] of facts.entries()) {
    const x = LEFT + 14 + index * 155;
    tag('P', () => {
      style(8.5, GREY).text(name, x, top + 11);
      style(10.5, INK, 'strong').text(value, x, top + 24, { width: 145, height: 12, ellipsis: true });
    });
  }
  doc.y = top + 50;

  heading(said.scores);
  paragraph(said.range);
  const columns = reports.map((report) => resultsOf(report, language));
  const scores = columns.at(-1) ?? [];
  const share = Math.min(70, 250 / reports.length);
  table(
    [WIDTH - 60 - share * reports.length, ...reports.map(() => share), 60],
    [
      [said.score, ...reports.map(({ submission }) => day(submission.completed, { year: undefined })), said.better],
      ...scores.map(({ name, title, isHighGood }) => [
        title,
        ...columns.map((results) => String(results.find((result) => result.name === name)?.shown ?? '–')),
        isHighGood ? said.high : said.low,
      ]),
    ],
  );

  heading(said.latest);
  for (const { title, text } of scores) {
    paragraph(text, title);
  }
  const signs = signsOf(latest, language);
  for (const kind of ['signsDanger', 'signsMain', 'signsOther'] as const) {
    if (signs[kind].length > 0) {
      heading(said[kind]);
      signs[kind].forEach(({ name, description }) => paragraph(description, name));
    }
  }

  heading(said.about);
  paragraph(`${said.source} ${said.sample}`);
  tag('Link', () => style(10, LINK).text(said.help, LEFT, doc.y, { link: `${origin}/help`, underline: true }));

  const { count } = doc.bufferedPageRange();
  for (let page = 0; page < count; page += 1) {
    doc.switchToPage(page);
    doc.page.margins.bottom = 0; // else text down here starts a new page
    decorate(() => {
      rule(FOOT);
      style(8, GREY).text(said.sample, LEFT, FOOT + 8, { lineBreak: false });
      style(8, GREY).text(`${said.page} ${page + 1} ${said.of} ${count}`, LEFT, FOOT + 8, { width: WIDTH, align: 'right' });
    }, 'Pagination');
  }
  root.end();
  doc.end();
  return new Uint8Array(await content);
}
