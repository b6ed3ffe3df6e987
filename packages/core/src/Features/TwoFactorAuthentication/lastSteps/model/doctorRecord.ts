import { type Doctor, type PrescribingDoctor } from '../../../../Api';

/** What the user typed, or what a found doctor filled in. */
export type DoctorFields = Record<'name' | 'street' | 'number' | 'postcode' | 'city', string>;

export const fieldsOf = ({ name, address: { street, postal_code, city } }: Doctor): DoctorFields => ({
  name,
  street,
  number: /\s(\d+)$/.exec(street)?.[1] ?? '0',
  postcode: String(postal_code),
  city,
});

/** The server counts an unknown number as 0. */
const numberOf = (text: string) => Number(text) || 0;

export const recordOf = ({ name, street, number, postcode, city }: DoctorFields, found?: Doctor): PrescribingDoctor => ({
  ...(found && { ref_id: found.id }),
  name,
  address: { street, number: numberOf(number), postcode: numberOf(postcode), city },
});
