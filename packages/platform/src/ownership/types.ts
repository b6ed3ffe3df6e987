export interface Owner {
  /** Another tab works with the data now. Everything of this one was written before; nothing more can be. */
  onLost(): void;
}

export interface Ownership {
  release(): void;
}
