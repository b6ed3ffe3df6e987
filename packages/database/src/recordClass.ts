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

type IsLink<Type> = Type extends `link<${string}>`
  ? true
  : Type extends `list<${infer Element}>`
    ? [ScalarOf<Element>] extends [never]
      ? true
      : false
    : false;

type OwnNames<Schema extends ObjectSchema> = {
  [Name in keyof Schema['properties']]: IsLink<TypeOf<Schema['properties'][Name]>> extends true ? never : Name;
}[keyof Schema['properties']];

/** The name of the record type that a property links to. `undefined` if the property holds plain values. */
export function linkedType(property: ObjectSchema['properties'][string]): string | undefined {
  const type = typeof property === 'string' ? property : property.type;
  return /<([A-Z]\w*)>/.exec(type)?.[1]; // the names of plain types are in lower case
}

type OwnValues<Schema extends ObjectSchema> = Pick<PlainValues<Schema>, OwnNames<Schema>>;

/**
 * Creates a function that copies all values of a record except links to other records. It reads the properties from the schema: a list
 * written by hand would miss new properties, and saving the copy would erase their values.
 */
export function copierOf<Schema extends ObjectSchema>(schema: Schema): (record: Partial<OwnValues<Schema>>) => OwnValues<Schema> {
  const names = Object.entries(schema.properties).flatMap(([name, property]) => (linkedType(property) ? [] : name));
  return (record) => {
    const copy: Record<string, unknown> = {};
    for (const name of names) {
      const value: unknown = Reflect.get(record, name);
      copy[name] = Array.isArray(value) ? [...(value as unknown[])] : value;
    }
    return copy as OwnValues<Schema>;
  };
}

interface RecordClass<Schema extends ObjectSchema> {
  readonly schema: Schema;
  new (values: Partial<PlainValues<Schema>>): Partial<PlainValues<Schema>>;
}

/** A base class that declares the properties of a type, so that subclasses needn't list them. Their constructors must set the values. */
export function classWith<Properties extends object>(): new () => Properties {
  return class {} as new () => Properties;
}

/**
 * Creates a class for records that are stored as the server sends them. When a stored record is updated, properties that are neither
 * given nor in `defaults` keep their values.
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
