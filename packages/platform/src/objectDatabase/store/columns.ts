import { type ObjectSchema, type PropertyOptions, type PropertyType, type ScalarType } from '../types';

export type Scalar = string | number | boolean | null;

/** One property of a type, read from the notation of the schema. */
export interface Column {
  readonly name: string;
  /** The index of the property in a row's `values`. Index 0 holds the row's id. */
  readonly place: number;
  readonly type: ScalarType | 'link';
  readonly isList: boolean;
  readonly isOptional: boolean;
  readonly isIndexed: boolean;
  /** The type that the links of this property lead to. `undefined` when it holds no links. */
  readonly target: string | undefined;
  /** The value in a new record that omits the property. */
  readonly initial: Scalar;
  /** The value after the property was cleared. */
  readonly empty: Scalar;
}

const zero: Record<ScalarType, Scalar> = { text: '', integer: 0, double: 0, float: 0, boolean: false, date: 0 };

const isScalar = (type: string): type is ScalarType => type in zero;

function notation(type: PropertyType): Pick<Column, 'type' | 'isList' | 'isOptional' | 'target'> {
  const [, container, content = type] = /^(list|link)<(.+)>$/.exec(type) ?? [];
  const isOptional = content.endsWith('?');
  const name = isOptional ? content.slice(0, -1) : content;
  const isList = container === 'list';
  if (container !== 'link' && isScalar(name)) {
    return { type: name, isList, isOptional, target: undefined };
  }
  if (!container) {
    throw new Error(`"${type}" is no property type.`);
  }
  return { type: 'link', isList, isOptional: !isList, target: name };
}

/**
 * Returns the stored form of a single value. Dates become milliseconds; missing values and numbers such as NaN become null. Returns
 * `undefined` if the value doesn't fit the type.
 */
export function storedScalar(type: ScalarType, value: unknown): Scalar | undefined {
  if (value === undefined || value === null || (typeof value === 'number' && !Number.isFinite(value))) {
    return null;
  }
  switch (type) {
    case 'text':
      return typeof value === 'string' ? value : undefined;
    case 'boolean':
      return typeof value === 'boolean' ? value : undefined;
    case 'date': {
      const isMoment = value instanceof Date || typeof value === 'string' || typeof value === 'number';
      const time = isMoment ? new Date(value).getTime() : NaN;
      return Number.isNaN(time) ? undefined : time;
    }
    case 'integer':
      return typeof value === 'number' ? Math.trunc(value) : undefined;
    default:
      return typeof value === 'number' ? value : undefined;
  }
}

function column(name: string, options: PropertyOptions, place: number): Column {
  const form = notation(options.type);
  const { type, isList, isOptional } = form;
  const given = type === 'link' || isList ? null : storedScalar(type, options.default);
  const filled = type === 'link' ? null : zero[type];
  return {
    ...form,
    name,
    place,
    isIndexed: options.indexed ?? false,
    initial: given ?? (isOptional ? null : filled),
    empty: isOptional ? null : (given ?? filled),
  };
}

export function columnsOf(schema: ObjectSchema): Column[] {
  return Object.entries(schema.properties).map(([name, property], index) =>
    column(name, typeof property === 'string' ? { type: property } : property, index + 1),
  );
}
