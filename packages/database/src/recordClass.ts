import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type ScalarOf, type TypeOf } from './recordTypes';

type PlainValueOf<Type> = Type extends `list<${infer Element}>`
  ? [ScalarOf<Element>] extends [never]
    ? object[]
    : ScalarOf<Element>[]
  : Type extends `link<${string}>`
    ? object | null
    : ScalarOf<Type>;

/** The values of a schema outside the database: linked records are plain objects. */
export type PlainValues<Schema extends ObjectSchema> = {
  -readonly [Name in keyof Schema['properties']]: PlainValueOf<TypeOf<Schema['properties'][Name]>>;
};

interface RecordClass<Schema extends ObjectSchema> {
  readonly schema: Schema;
  new (values: Partial<PlainValues<Schema>>): Partial<PlainValues<Schema>>;
}

/** Lets a class have the properties of a type without listing them again; its constructor must set them. */
export function classWith<Properties extends object>(): new () => Properties {
  return class {} as new () => Properties;
}

/**
 * A class for records that come from the server and are written as they are: a property that was not given keeps its stored
 * value when the record is updated.
 */
export function recordClass<const Schema extends ObjectSchema>(schema: Schema, defaults: () => object = () => ({})): RecordClass<Schema> {
  class Model {
    static readonly schema = schema;
    constructor(values: object) {
      const given = Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));
      Object.assign(this, values, defaults(), given);
    }
  }
  return Model as unknown as RecordClass<Schema>;
}
