import { eanOf, pharmacyNumber } from './barCodes';
import { forms } from './forms';
import { prescriptionTable } from './prescriptionTable';
import { selfCareTable } from './selfCareTable';
import { type Unit } from './units';

export interface Medication {
  id: number;
  name: string;
  /** Other names under which the search finds the medication, such as the English one. */
  otherNames: string;
  unit: Unit | null;
  /** As a scanner reads them from the pack. */
  barCodes: readonly string[];
}

const listOf = (text: string) => text.split(', ');

/**
 * Parses a line: a substance in one form, with up to ten strengths and ten pack sizes. The ids follow from the first id of the line and
 * from the places of strength and size. So add new strengths and sizes at the end, and begin a new line with the next hundred.
 */
function medicationsOf(line: string, hasEan: boolean): Medication[] {
  const [firstId, substance, otherNames, formName, strengths, sizes, ...rest] = line.split('|').map((column) => column.trim());
  const form = forms[formName ?? ''];
  if (!firstId || !substance || !otherNames || !form || !strengths || !sizes || rest.length > 0) {
    throw new Error(`This is no medication: ${line}`);
  }
  return listOf(strengths).flatMap((strength, row) =>
    listOf(sizes).map((size, column) => {
      const id = Number(firstId) + row * 10 + column;
      const number = pharmacyNumber(id);
      return {
        id,
        name: `${substance}${strength === '-' ? '' : ` ${strength}`}, ${size} ${form.text}`,
        otherNames,
        unit: form.unit,
        barCodes: hasEan ? [`-${number}`, eanOf(number)] : [`-${number}`],
      };
    }),
  );
}

const readTable = (table: string, hasEan: boolean) =>
  table
    .trim()
    .split('\n')
    .flatMap((line) => medicationsOf(line, hasEan));

/** Sorted by name, 5 mg before 10 mg. Names are German, as on the packs. */
export const medications: readonly Medication[] = [...readTable(prescriptionTable, false), ...readTable(selfCareTable, true)].sort((a, b) =>
  a.name.localeCompare(b.name, 'de', { numeric: true }),
);
