/** One side of a comparison in a parsed query: the path of a property, the number of an argument such as `$0`, or a literal. */
export type Operand = { path: string[] } | { argument: number } | { literal: string | number | boolean | null };

export type Expression =
  | { kind: 'all' | 'any'; parts: Expression[] }
  | { kind: 'not'; part: Expression }
  | { kind: 'compare'; operator: Operator; ignoresCase: boolean; left: Operand; right: Operand };

export type Operator = '==' | '!=' | '<' | '<=' | '>' | '>=' | 'contains' | 'beginswith' | 'endswith' | 'in';

const kinds = ['argument', 'text', 'number', 'operator', 'sign', 'word'] as const;

/** Has one capturing group for each of the `kinds`, in the same order. */
const tokens =
  /\s*(?:(\$\d+)|('(?:[^'\\]|\\.)*'|"(?:[^"\\]|\\.)*")|(-?\d+(?:\.\d+)?)|([=!<>]=|[<>])|([()]|\[c\])|(@?[\p{L}_][\p{L}\p{N}_]*(?:\.@?[\p{L}\p{N}_]+)*))/uy;

const words: Record<string, string | number | boolean | null> = { true: true, false: false, null: null };
const operators = new Set<string>(['==', '!=', '<', '<=', '>', '>=', 'contains', 'beginswith', 'endswith', 'in']);
const isOperator = (text: string): text is Operator => operators.has(text);

interface Token {
  kind: (typeof kinds)[number];
  text: string;
}

function read(query: string): Token[] {
  const found: Token[] = [];
  const end = query.trimEnd().length;
  // The sticky expression is shared by all calls and keeps its position, so each reading must
  // start at 0. Blanks are skipped before a token but not after the last one, hence the trimmed
  // `end`.
  for (tokens.lastIndex = 0; tokens.lastIndex < end;) {
    // Noted beforehand, because a failed match resets `lastIndex` to 0.
    const from = tokens.lastIndex;
    const groups = tokens.exec(query)?.slice(1) ?? [];
    // One group matches per token, so its index also gives the kind: `$0` fills the first group
    // and is an argument.
    const place = groups.findIndex((text) => text !== undefined);
    const [kind, text] = [kinds[place], groups[place]];
    if (!kind || text === undefined) {
      throw new SyntaxError(`This query can't be read from character ${from} on.`);
    }
    found.push({ kind, text });
  }
  return found;
}

class Parser {
  private at = 0;

  constructor(private readonly tokens: readonly Token[]) {}

  whole(): Expression {
    const expression = this.any();
    if (this.at < this.tokens.length) {
      throw this.unexpected();
    }
    return expression;
  }

  private any(): Expression {
    // OR is split first and AND within it, so `a OR b AND c` means `a OR (b AND c)`.
    return this.joined('any', 'or', () => this.joined('all', 'and', () => this.single()));
  }

  private joined(kind: 'all' | 'any', word: string, part: () => Expression): Expression {
    const first = part();
    const parts = [first];
    while (this.takes(word)) {
      parts.push(part());
    }
    // A chain becomes one flat list, so thousands of OR parts don't deepen the recursion. A single
    // part is returned without a wrapper.
    return parts.length > 1 ? { kind, parts } : first;
  }

  private single(): Expression {
    if (this.takes('not')) {
      // NOT takes just the next comparison or bracket: `NOT a AND b` negates `a` alone.
      return { kind: 'not', part: this.single() };
    }
    if (this.takes('(')) {
      const inner = this.any();
      if (!this.takes(')')) {
        throw this.unexpected();
      }
      return inner;
    }
    const left = this.operand();
    // Goes by the text and not by the kind, since `contains` and `in` are read as words.
    const operator = this.tokens[this.at]?.text.toLowerCase() ?? '';
    if (!isOperator(operator)) {
      throw this.unexpected();
    }
    this.at++;
    const ignoresCase = this.takes('[c]');
    return { kind: 'compare', operator, ignoresCase, left, right: this.operand() };
  }

  private operand(): Operand {
    const token = this.tokens[this.at++];
    switch (token?.kind) {
      case 'argument':
        return { argument: Number(token.text.slice(1)) };
      case 'number':
        return { literal: Number(token.text) };
      case 'text':
        // Drops the quotes and the escaping backslashes, so `'it\'s'` becomes `it's`.
        return { literal: token.text.slice(1, -1).replace(/\\(.)/gs, '$1') };
      case 'word': {
        const literal = words[token.text.toLowerCase()];
        // Compared with undefined because null is itself a literal.
        return literal === undefined ? { path: token.text.split('.') } : { literal };
      }
      default:
        // Steps back so that the message names the failing word: `value ==` fails at word 3.
        this.at--;
        throw this.unexpected();
    }
  }

  private takes(text: string): boolean {
    const token = this.tokens[this.at];
    const isIt = token?.text.toLowerCase() === text && token.kind !== 'text';
    this.at += isIt ? 1 : 0;
    return isIt;
  }

  private unexpected(): Error {
    return new SyntaxError(`This query can't be read at word ${this.at + 1}.`);
  }
}

/**
 * The trees hold argument numbers and not values, so calls with different values share one. They
 * must not be modified.
 */
const known = new Map<string, Expression>();

export function parse(query: string): Expression {
  let expression = known.get(query);
  if (!expression) {
    expression = new Parser(read(query)).whole();
    // Limits the memory taken by queries that have literals written into them. A dropped query is
    // simply parsed again.
    if (known.size === 500) {
      known.clear();
    }
    known.set(query, expression);
  }
  return expression;
}
