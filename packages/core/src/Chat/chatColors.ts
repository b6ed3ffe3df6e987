/** The chat's own colours for background and text, and for the bubbles of received (`theirs`) and sent (`own`) messages. */
export const chatColors = { paper: '#fffdfc', ink: '#160b2c', theirs: '#eef4f3', own: '#f3f1f1' };
