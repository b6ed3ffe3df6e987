/** The chat has a paper and an ink of its own. */
export const chatColors = { paper: '#fffdfc', ink: '#160b2c', theirs: '#eef4f3', own: '#f3f1f1' };
