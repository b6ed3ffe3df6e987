export interface Owner {
  /**
   * Called when another tab takes over the data. This tab must end its run. Everything was saved, including unfinished work, unless this
   * tab was suspended and the other one took over without its answer.
   */
  onLost(): void;
}

export interface Ownership {
  /** Resolves once another tab can claim the data. */
  release(): Promise<void>;
}
