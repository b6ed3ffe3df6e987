import { pagesOfPdf } from '../testing/readers';
import { openReport } from './pages';

const front = { reader: { language: 'en', origin: 'http://localhost' }, title: 'Report', timeZone: 'Europe/Berlin', note: 'Note' } as const;

test('a long table repeats its head on each page and contains each row once', async () => {
  const pages = openReport({ ...front, created: new Date('2026-03-10T09:00:00Z') });
  const rows = Array.from({ length: 90 }, (_, index) => [`Row${index} ${'and a long name '.repeat(index % 4)}`, `${index}%`]);
  pages.table([60, 60], [['Symptom', 'Before', 'After'], ...rows.map(([name = '', value = '']) => [name, value, '0'])]);
  const texts = pagesOfPdf(await pages.finish());
  const withRows = texts.filter((text) => text.includes('Row'));
  expect(withRows.length).toBeGreaterThan(3);
  for (const text of withRows) {
    expect(text.match(/Before/g)).toHaveLength(1);
  }
  expect(texts.join(' ').match(/Row\d+/g)).toEqual(rows.map((_, index) => `Row${index}`));
});

test('when the fonts lack letters of a name, the email address is shown instead of a part of the name', async () => {
  const pages = openReport({ ...front, created: new Date('2026-03-10T09:00:00Z') });
  pages.facts([
    ['First', 'Zoë 👩‍🔬🌸 Łęcka', 'zoe@example.org'],
    ['Second', 'محمد K.', 'm@example.org'],
    ['Third', 'Мария ❤️ Ł.', 'maria@example.org'],
    ['Fourth', '美玲', ''],
  ]);
  const [text = ''] = pagesOfPdf(await pages.finish());
  expect(text.replaceAll(/\s+/g, ' ')).toContain('First Zoë Łęcka Second m@example.org Third Мария Ł. Fourth –');
});

test('a chart that doesn’t fit on the page any more moves to the next one as a whole', async () => {
  for (const room of [500, 560, 620]) {
    const pages = openReport({ ...front, created: new Date('2026-03-10T09:00:00Z') });
    pages.space(room);
    pages.lines([{ name: 'Pain', values: [1, 2] }], ['Monday', 'Tuesday'], 'Pain, from 1 to 2');
    const texts = pagesOfPdf(await pages.finish());
    expect(texts.length).toBeLessThanOrEqual(2);
    expect(texts.filter((text) => /Monday|Tuesday|Pain/.test(text))).toEqual([expect.stringMatching(/Monday.*Tuesday.*Pain/s)]);
  }
});
