/** First in, first out. A state store is given a changed clone. */
export class Queue<Value> {
  constructor(private readonly values: Value[] = []) {}

  get size(): number {
    return this.values.length;
  }

  peek(): { value: Value } | undefined {
    const [value] = this.values;
    return value === undefined ? undefined : { value };
  }

  enqueue(value: Value): this {
    this.values.push(value);
    return this;
  }

  dequeue(): this {
    this.values.shift();
    return this;
  }

  clone(): Queue<Value> {
    return new Queue([...this.values]);
  }
}
