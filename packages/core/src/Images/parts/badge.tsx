/** The soft, hand-drawn disc behind many of our icons: 24 units wide. */
export const badge = 'M12.4 1C19 1 23 5.6 23 12c0 7-4.6 11-11 11C5.2 23 1 18.4 1 11.9 1 5.4 5.8 1 12.4 1Z';
