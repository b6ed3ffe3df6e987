import { type StoredRecord } from '@kelvo/platform/objectDatabase';

import { type databaseSchema } from './databaseSchema';

interface ScalarValues {
  text: string;
  integer: number;
  double: number;
  float: number;
  boolean: boolean;
  date: Date;
}

export type TypeOf<Property> = Property extends { type: infer Type } ? Type : Property;

export type ScalarOf<Type> = Type extends keyof ScalarValues
  ? ScalarValues[Type]
  : Type extends `${infer Scalar extends keyof ScalarValues}?`
    ? ScalarValues[Scalar] | null
    : never;

type ValueOf<Type> = Type extends `list<${infer Element}>`
  ? (Element extends RecordName ? Stored<Element> : ScalarOf<Element>)[]
  : Type extends `link<${infer Target extends RecordName}>`
    ? Stored<Target> | null
    : ScalarOf<Type>;

type Schemas = (typeof databaseSchema)[number];

export type RecordName = Schemas['name'];

/** The properties of each record type, derived from the schemas. */
export type RecordTypes = {
  [Schema in Schemas as Schema['name']]: {
    -readonly [Name in keyof Schema['properties']]: ValueOf<TypeOf<Schema['properties'][Name]>>;
  };
};

/** A live record of the database: it always shows the current values, and can be changed inside a write transaction. */
export type Stored<Name extends RecordName> = StoredRecord<RecordTypes[Name]>;
