export interface Owner {
  /** Another tab works with the data now. Everything of this one was saved before; nothing more may be. */
  onLost(): void;
}

export interface Ownership {
  /** Resolves once others can have it. */
  release(): Promise<void>;
}
