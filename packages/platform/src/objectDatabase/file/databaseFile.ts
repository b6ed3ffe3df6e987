import { beforeSuspend } from '../../appState';
import { FileTakenError } from '../../files';
import { beforeRestart, finishBeforeRestart } from '../../restart';
import { type Recorder } from '../database';
import { type Row } from '../store/table';
import { type Content } from '../upgrade';
import { type Reading } from './read';
import { masterKey } from './seal';
import { complete, type Tail, writeWhole } from './tail';

/** In bytes. The file is rewritten only after it has grown by more than this. */
const smallGrowth = 64 * 1024;
/** In bytes, added to the length of each record: even a short record takes time when the database is opened. */
const recordCost = 200;

/**
 * Writes committed changes to the file. Changes that the browser hasn't confirmed yet are written again with the next record, which
 * replaces the last one. So a failed write leaves no gap, and a closing page needn't wait for a running write.
 */
export class DatabaseFile implements Recorder {
  /** True once another tab has taken over the file. */
  isTaken = false;
  private readonly later = new Set<Row>();
  private sent = new Set<Row>();
  private underWay: Promise<void> | undefined;
  private failure: { error: unknown } | undefined;
  /** Whether no write has succeeded since the last failure. */
  private isFailing = false;
  private isPlanned = false;
  private isClosed = false;
  /** One set for each running rewrite or copy: the rows that have changed since it began, and that it must add at its end. */
  private readonly meanwhile = new Set<Set<Row>>();
  private rewriting: Promise<void> | undefined;
  /**
   * True while the file must be rewritten because it contains deleted data. Each record says so, in case this run ends before: the next
   * opening of the database then does it.
   */
  private mustForget = false;
  /** The old file, while the new one isn't complete. With its next record, the new file takes the path of the old one. */
  private replaced: Tail | undefined;
  private readonly content: Content;
  private tail: Tail;
  private wholeSize: number;
  private growth: number;
  private readonly hooks: (() => void)[];

  constructor(
    { content, tail, wholeSize, mustForget }: Reading,
    private readonly key: CryptoKey,
    private readonly onWriteFailed: (error: unknown, isRepeated: boolean) => void,
  ) {
    this.content = content;
    this.tail = tail;
    this.wholeSize = wholeSize;
    this.growth = tail.place - wholeSize + tail.number * recordCost;
    this.hooks = [beforeSuspend(() => this.writeNow()), beforeRestart(() => this.finish())];
    if (mustForget) {
      void this.rewrite();
    }
  }

  record(rows: Iterable<Row>): void {
    for (const row of rows) {
      this.later.add(row);
      this.meanwhile.forEach((changed) => changed.add(row));
    }
    if (!this.isPlanned && !this.underWay && this.later.size) {
      this.isPlanned = true;
      void Promise.resolve().then(() => {
        this.isPlanned = false;
        if (!this.underWay && this.later.size) {
          this.write();
        }
      });
    }
  }

  /** Hands all changes to the browser before it returns. */
  writeNow(): void {
    if (!this.isTaken && (this.later.size || (this.sent.size && !this.underWay))) {
      this.write();
    }
  }

  async flush(): Promise<void> {
    while (this.later.size || this.sent.size) {
      if (!this.underWay) {
        this.write();
      }
      await this.underWay;
      if (this.failure) {
        throw this.failure.error;
      }
    }
  }

  /** Resolves once everything is written. If another tab has taken over the file, there is nothing to wait for. */
  private async finish(): Promise<void> {
    await this.flush().catch((error: unknown) => {
      if (!this.isTaken) {
        throw error;
      }
    });
  }

  forgetDeleted(): Promise<void> {
    return finishBeforeRestart(this.forget());
  }

  async copyTo(path: string, key: Uint8Array | undefined): Promise<void> {
    const { tail, changed } = await this.writeWhole(path, await masterKey(key));
    await complete(tail, changed, path);
  }

  async close(): Promise<void> {
    this.isClosed = true;
    await this.flush();
    await this.underWay;
    this.hooks.forEach((end) => end());
  }

  private async forget(): Promise<void> {
    if (this.isTaken) {
      return;
    }
    this.mustForget = true;
    this.write();
    await this.settled();
    // If the write has failed, for instance on a full device, the next record repeats `mustForget`, and the next opening of the database
    // rewrites the file.
    if (!this.failure) {
      await this.rewrite();
      await this.settled();
    }
  }

  /** Resolves when no write or rewrite is running, whether it has succeeded or failed. */
  private async settled(): Promise<void> {
    while (this.underWay || this.rewriting) {
      await (this.underWay ?? this.rewriting);
    }
  }

  private write(): void {
    this.later.forEach((row) => this.sent.add(row));
    this.later.clear();
    this.failure = undefined;
    const { tail } = this;
    const bytes = tail.record(this.sent, this.mustForget || undefined);
    tail.unanswered += 1;
    const underWay: Promise<void> = tail.end.write(tail.place, bytes, this.replaced?.end).then(
      () => {
        tail.unanswered -= 1;
        if (this.underWay === underWay) {
          this.written(bytes.length);
        }
      },
      (error: unknown) => {
        tail.unanswered -= 1;
        if (this.underWay === underWay) {
          this.underWay = undefined;
          if (this.returnToReplaced()) {
            return;
          }
          this.failure = { error };
          this.isTaken ||= error instanceof FileTakenError;
          this.onWriteFailed(error, this.isFailing);
          this.isFailing = true;
        }
      },
    );
    this.underWay = underWay;
  }

  /**
   * Continues with the old file if the record that completes the new one could not be written, perhaps because the new file has filled the
   * device. Returns false if there is no old file, or if it can't be used any more.
   */
  private returnToReplaced(): boolean {
    const { replaced, tail } = this;
    // If another attempt to complete the new file has succeeded, the old file is gone. If one is still running, it may succeed.
    if (!replaced || replaced.end.path === tail.end.path || tail.unanswered) {
      return false;
    }
    this.tail = replaced;
    this.replaced = undefined;
    this.growth = 0;
    void tail.end.discard().catch(() => undefined);
    this.write();
    return true;
  }

  private written(length: number): void {
    this.underWay = undefined;
    this.isFailing = false;
    this.sent = new Set();
    this.replaced = undefined;
    const wasComplete = this.tail.isComplete;
    this.tail.recorded(length);
    if (wasComplete) {
      this.growth += length + recordCost;
    } else {
      this.wholeSize = this.tail.place;
      this.growth = 0;
    }
    if (this.later.size) {
      this.write();
    } else if (this.growth > Math.max(smallGrowth, this.wholeSize)) {
      void this.rewrite();
    }
  }

  /** Replaces the file with a new one that holds only the present content, because the file grows with every change. */
  private async rewrite(): Promise<void> {
    if (!this.isClosed) {
      this.rewriting ??= this.writeAnew().finally(() => {
        this.rewriting = undefined;
      });
      await this.rewriting;
    }
  }

  private async writeAnew(): Promise<void> {
    this.mustForget = false;
    try {
      const { tail, changed } = await this.writeWhole(this.tail.end.path, this.key);
      if (!this.isClosed) {
        changed.forEach((row) => this.later.add(row));
        this.replaced = this.tail;
        this.tail = tail;
        this.write();
      }
    } catch {
      // The old file stays in use. The next attempt follows when it has grown by the same amount again.
      this.growth = 0;
    }
  }

  private async writeWhole(path: string, key: CryptoKey): Promise<{ tail: Tail; changed: Set<Row> }> {
    const changed = new Set<Row>();
    this.meanwhile.add(changed);
    try {
      return { tail: await writeWhole(path, key, this.content), changed };
    } finally {
      this.meanwhile.delete(changed);
    }
  }
}
