import { beforeSuspend } from '../../appState';
import { FileTakenError } from '../../files';
import { beforeRestart, finishBeforeRestart } from '../../restart';
import { type Recorder } from '../database';
import { type Row } from '../store/table';
import { type Content } from '../upgrade';
import { type Reading } from './read';
import { masterKey } from './seal';
import { complete, type Tail, writeWhole } from './tail';

/** Below this the file is not worth writing anew. */
const smallGrowth = 64 * 1024;
/** At the next opening a short record costs more than its bytes tell. */
const recordCost = 200;

/**
 * Brings committed changes into the file. Whatever the browser has not confirmed yet goes out again with the next record,
 * which takes the place of the last one: so a failed write leaves no gap, and a closing page need not wait for one.
 */
export class DatabaseFile implements Recorder {
  /** Another tab works with the file. */
  isTaken = false;
  private readonly later = new Set<Row>();
  private sent = new Set<Row>();
  private underWay: Promise<void> | undefined;
  private failure: { error: unknown } | undefined;
  private isPlanned = false;
  private isClosed = false;
  /** What whoever is writing everything anew must add at the end. */
  private readonly meanwhile = new Set<Set<Row>>();
  private rewriting: Promise<void> | undefined;
  /** Each record says so until a new file is begun, for whoever opens this one. */
  private mustForget = false;
  /** The file whose path the present one takes with its next record. */
  private replaced: Tail | undefined;
  private readonly content: Content;
  private tail: Tail;
  private wholeSize: number;
  private growth: number;
  private readonly hooks: (() => void)[];

  constructor(
    { content, tail, wholeSize, mustForget }: Reading,
    private readonly key: CryptoKey,
    private readonly onWriteFailed: (error: unknown) => void,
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

  /** Hands everything to the browser before it returns. */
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

  /** Where another tab has the file already, there is nothing to wait for. */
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
    // Where there is no room, the next record says it again, and the next opening goes on.
    if (!this.failure) {
      await this.rewrite();
      await this.settled();
    }
  }

  /** Resolves when nothing is under way, whatever became of it. */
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
          this.onWriteFailed(error);
        }
      },
    );
    this.underWay = underWay;
  }

  /** The new file did not get its last record, perhaps because it filled the device: without it the old one can go on. */
  private returnToReplaced(): boolean {
    const { replaced, tail } = this;
    // Of several attempts another one may have arrived, or still do so. Then the old file is gone.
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

  /** The file grows with every change. From time to time a new one with the present content takes its place. */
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
      // The present file goes on as before; the next attempt comes when it has grown as much again.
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
