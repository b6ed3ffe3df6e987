/*
 * Compiles a parsed query into a `Condition`, which carries a test for single rows, hints for
 * looking rows up, and the tables on which the result depends. `Compiler` descends the expression
 * recursively; a comparison resolves its property path, converts its value to the stored form once
 * and returns a closure that runs per row. Hints may admit too many rows but must not leave out a
 * matching one. So they survive AND, while NOT drops them, and so does OR unless all its parts
 * look for values of the same column.
 */
import { type Column } from '../store/columns';
import { type Store } from '../store/store';
import { type Element, type Row, rowOf, type Stored, type Table } from '../store/table';
import { type Expression, type Operand, type Operator } from './parse';
import { pathOf } from './path';

/** A condition that every matching row fulfils. The table can use it to look up rows instead of checking each of them. */
type Narrowing = Members | { column: Column; from: number; to: number };

interface Members {
  column: Column;
  values: ReadonlySet<Stored>;
}

export interface Condition {
  matches: (row: Row) => boolean;
  narrowings: readonly Narrowing[];
  /** Set when the whole condition is that a property has one of these values. */
  members?: Members;
  /** The tables whose changes can change the result. */
  tables: readonly Table[];
}

type Test = (value: Element) => boolean;

/**
 * `5 >= value` becomes `value <= 5`. `'blood' IN tags` becomes `tags == 'blood'`, which works
 * because a list is tested element by element. The text operators have no mirror image and are
 * refused when the value stands on the left.
 */
const mirrored: Partial<Record<Operator, Operator>> = { '==': '==', '!=': '!=', '<': '>', '<=': '>=', '>': '<', '>=': '<=', in: '==' };

/** Converts an argument of a query into the form in which values are stored. */
function comparable(column: Column | undefined, value: unknown): Element | undefined {
  // An argument passed as undefined thus searches for empty values.
  if (value === undefined || value === null) {
    return null;
  }
  if (value instanceof Date) {
    return value.getTime();
  }
  if (typeof value === 'string') {
    return column?.type === 'date' ? new Date(value).getTime() : value;
  }
  return typeof value === 'number' || typeof value === 'boolean' ? value : rowOf(value);
}

const lower = (value: Element | undefined) => (typeof value === 'string' ? value.toLowerCase() : value);

/**
 * Values of different types have no order. Without this check, JavaScript would count null as 0,
 * and `value < 3` would match empty values.
 */
function isOrdered(value: Element, other: Element | undefined): value is string | number {
  return typeof value === typeof other && (typeof value === 'number' || typeof value === 'string');
}

function textTest(other: Element | undefined, test: (value: string, other: string) => boolean): Test {
  return (value) => typeof value === 'string' && typeof other === 'string' && test(value, other);
}

const tests: Record<Exclude<Operator, 'in'>, (other: Element | undefined) => Test> = {
  '==': (other) => (value) => value === other,
  '!=': (other) => (value) => value !== other,
  '<': (other) => (value) => isOrdered(value, other) && value < (other ?? ''),
  '<=': (other) => (value) => isOrdered(value, other) && value <= (other ?? ''),
  '>': (other) => (value) => isOrdered(value, other) && value > (other ?? ''),
  '>=': (other) => (value) => isOrdered(value, other) && value >= (other ?? ''),
  contains: (other) => textTest(other, (value, part) => value.includes(part)),
  beginswith: (other) => textTest(other, (value, part) => value.startsWith(part)),
  endswith: (other) => textTest(other, (value, part) => value.endsWith(part)),
};

/**
 * Both ends are included, so `at < $0` with 1000 yields -Infinity to 1000. A row at exactly 1000
 * is still turned away by `matches`.
 */
function rangeOf(operator: Operator, moment: Element | undefined): { from: number; to: number } | undefined {
  if (typeof moment !== 'number') {
    return undefined;
  }
  return {
    from: ['==', '>', '>='].includes(operator) ? moment : -Infinity,
    to: ['==', '<', '<='].includes(operator) ? moment : Infinity,
  };
}

/** The condition that a date lies between `from` and `to`, both included. */
export const dateBetween = (table: Table, column: Column, from: number, to: number): Condition => ({
  matches(row) {
    const date = row.get(column);
    return typeof date === 'number' && date >= from && date <= to;
  },
  tables: [table],
  narrowings: [{ column, from, to }],
});

/** Turns a query into a test for the rows of a type. */
export class Compiler {
  constructor(
    private readonly store: Store,
    private readonly table: Table,
    private readonly values: readonly unknown[],
  ) {}

  condition(expression: Expression): Condition {
    switch (expression.kind) {
      case 'not': {
        const { matches, tables } = this.condition(expression.part);
        // The part's hints describe the very rows that must now be left out. `members` is dropped
        // too, or an enclosing OR would merge the values without the negation.
        return { matches: (row) => !matches(row), tables, narrowings: [] };
      }
      case 'all': {
        const parts = expression.parts.map((part) => this.condition(part));
        return {
          matches: (row) => parts.every((part) => part.matches(row)),
          tables: parts.flatMap((part) => part.tables),
          narrowings: parts.flatMap((part) => part.narrowings),
        };
      }
      // A hint from one part need not hold for rows that match another part, so a mixed OR offers
      // none.
      case 'any': {
        const parts = expression.parts.map((part) => this.condition(part));
        return (
          this.oneOf(parts) ?? {
            matches: (row) => parts.some((part) => part.matches(row)),
            tables: parts.flatMap((part) => part.tables),
            narrowings: [],
          }
        );
      }
      default:
        return this.comparison(expression);
    }
  }

  /**
   * Combines conditions such as `id == $0 OR id == $1 OR …` into one. There can be thousands of them, and a single look-up in a set
   * replaces them. Returns `undefined` if the conditions are of another kind.
   */
  private oneOf(parts: readonly Condition[]): Condition | undefined {
    const column = parts[0]?.members?.column;
    // An AND such as `id == $1 AND isDone == true` has no `members`, so it prevents the merge.
    if (!column || !parts.every(({ members }) => members?.column === column)) {
      return undefined;
    }
    return this.member({ column, values: new Set(parts.flatMap(({ members }) => [...(members?.values ?? [])])) });
  }

  private member(members: Members): Condition {
    const { column, values } = members;
    return { matches: (row) => values.has(row.get(column)), tables: [this.table], narrowings: [members], members };
  }

  private comparison({ operator, ignoresCase, left, right }: Extract<Expression, { kind: 'compare' }>): Condition {
    if (!('path' in left)) {
      const turned = mirrored[operator];
      if (!turned || !('path' in right)) {
        throw new SyntaxError('A query compares a property with a value.');
      }
      return this.comparison({ kind: 'compare', operator: turned, ignoresCase, left: right, right: left });
    }
    const { column, isOwn, tables, read } = pathOf(this.store, this.table, left.path);
    const prepared = (value: unknown) => (ignoresCase ? lower(comparable(column, value)) : comparable(column, value));
    const value = this.valueOf(right);
    let test: Test;
    // Only then can the row's own stored value be looked up directly. A linked value isn't in the
    // row, a list is stored as an array, and lower-cased values may differ from the stored text.
    const isPlain = isOwn && column && !column.isList && !ignoresCase;
    if (operator === 'in') {
      // A string is iterable too, but it is refused here rather than split into characters.
      if (typeof value !== 'object' || value === null || !(Symbol.iterator in value)) {
        throw new TypeError('IN takes a list.');
      }
      const members = new Set(Array.from(value as Iterable<unknown>, prepared));
      test = (element) => members.has(element);
      if (isPlain) {
        return this.member({ column, values: members as Set<Stored> });
      }
    } else {
      const other = prepared(value);
      // Dates go on to get a range below. Null passes, so `value == null` becomes a look-up as
      // well.
      if (isPlain && operator === '==' && column.type !== 'date' && other !== undefined) {
        return this.member({ column, values: new Set([other]) });
      }
      test = tests[operator](other);
    }
    // `!=` gets no range because it also matches rows without a date, and those lie in no range.
    const range = isPlain && column.type === 'date' && operator !== '!=' ? rangeOf(operator, prepared(value)) : undefined;
    const holds: Test = ignoresCase ? (element) => test(lower(element) ?? null) : test;
    return {
      matches: (row) => {
        const found = read(row);
        // One fitting element is enough. So `tags != 'blood'` matches a list of blood and urgent,
        // while no comparison holds for an empty list, not even `!=`.
        return Array.isArray(found) ? found.some(holds) : holds(found);
      },
      tables,
      narrowings: range && column ? [{ column, ...range }] : [],
    };
  }

  private valueOf(operand: Operand): unknown {
    if ('literal' in operand) {
      return operand.literal;
    }
    if ('path' in operand) {
      throw new SyntaxError('A query compares a property with a value.');
    }
    // Checks the count and not the value, so that an argument given as undefined counts as null
    // and only a left-out one fails.
    if (operand.argument >= this.values.length) {
      throw new Error(`The query's value $${operand.argument} is missing.`);
    }
    return this.values[operand.argument];
  }
}
