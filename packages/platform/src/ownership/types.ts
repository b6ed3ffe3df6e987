export interface Owner {
  /** Another tab takes over. Everything of this one was saved, also what was open; it must end its run. */
  onLost(): void;
}

export interface Ownership {
  /** Resolves once others can have it. */
  release(): Promise<void>;
}
