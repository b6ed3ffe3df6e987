import { readFileSync } from 'node:fs';
import path from 'node:path';

import bwipjs from 'bwip-js/node';

import { type ServerContext } from '../context';
import { routes } from '.';
import { medications } from './medications';
import { units } from './units';

interface Answer {
  results: { id: number; name: string; barcode: string; unit?: { id: number; name: string } }[];
  next: string | null;
}

const app = routes({ account: () => ({}) } as unknown as ServerContext);
const ask = async (query: string) => {
  const response = await app.request(`/medications/?${query}`);
  expect(response.status).toBe(200);
  return (await response.json()) as Answer;
};
const names = async (search: string) =>
  (await ask(`limit=100&offset=0&search=${encodeURIComponent(search)}`)).results.map(({ name }) => name);

test('every medication has a unique id, a unique name, and unique codes that can be scanned', () => {
  expect(medications.length).toBeGreaterThanOrEqual(300);
  const codes = medications.flatMap(({ barCodes }) => barCodes);
  for (const values of [medications.map(({ id }) => String(id)), medications.map(({ name }) => name), codes]) {
    expect(new Set(values).size).toBe(values.length);
  }
  // `bwipjs` throws when the check digit of a code is wrong.
  for (const code of codes) {
    if (code.startsWith('-')) {
      bwipjs.raw('pzn', code.slice(1), 'pzn8');
    } else {
      bwipjs.raw('ean13', code, '');
    }
  }
});

test('the app knows every unit', () => {
  const file = path.resolve(__dirname, '../../../app/public/assets-app/medication_units.json');
  expect(JSON.parse(readFileSync(file, 'utf8'))).toEqual(Object.values(units));
});

test.each(['Säure', 'saure', 'SAEURE', 'folsäure 5 mg', '5 mg folic acid'])('"%s" finds Folsäure', async (search) => {
  expect(await names(search)).toContain('Folsäure 5 mg, 20 Tabletten');
});

test('lists medications whose name begins with the query first', async () => {
  const found = await names('vitamin b12');
  expect(found[0]).toMatch(/^Vitamin B12/);
  expect(found).toContain('Cyanocobalamin 1000 µg, 5 Fertigspritzen');
  expect(await names('%_.*')).toEqual([]);
});

test('finds no other strength than the one that was typed', async () => {
  expect(await names('Prednisolon 1')).toContain('Prednisolon 10 mg, 20 Tabletten');
  expect(await names('Prednisolon 1 mg')).toEqual([]);
  expect(await names('Metoprolol 100 mg')).toEqual([]); // 100 is only a pack size
  expect(await names('Omega 3 Kapseln')).toContain('Omega-3-Fettsäuren 500 mg, 30 Weichkapseln');
});

test('a long result comes in pages', async () => {
  const pages = [];
  let next: string | null = '/medications/?limit=100&offset=0&search=tabletten';
  while (next) {
    const page: Answer = await ask(next.split('?')[1] ?? '');
    pages.push(page.results);
    next = page.next;
  }
  expect(pages.length).toBeGreaterThan(1);
  const ids = pages.flat().map(({ id }) => id);
  expect(new Set(ids).size).toBe(medications.filter(({ name }) => name.toLowerCase().includes('tabletten')).length);
  expect(ids).toHaveLength(new Set(ids).size);
});

test('a scanned pack is found by each of its codes, with its unit when it has one', async () => {
  const [withUnit] = (await ask('search=loperamid%20hartkapseln')).results;
  const [withoutUnit] = (await ask('search=zinkoxid')).results;
  expect(withUnit?.unit).toEqual({ id: 2, name: 'Capsule(s)' });
  expect(withoutUnit).not.toHaveProperty('unit');
  for (const medication of [withUnit, withoutUnit]) {
    for (const code of medication?.barcode.split(', ') ?? []) {
      expect((await ask(`limit=100&offset=0&barcode=${code}`)).results).toEqual([medication]);
      expect((await ask(`barcode=${code.replace('-', '')}`)).results).toEqual([medication]);
    }
  }
  expect((await ask('barcode=-01234562')).results).toEqual([]);
});
