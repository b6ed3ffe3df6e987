export const INK = '#150B2C';
export const GREY = '#505B7D';
export const LINE = '#D5DCE4';
export const PALE = '#EDF3F5';
export const BRAND = '#01B3A8';
/** The brand's own colour is too pale for text. */
export const LINK = '#1E6E6E';

/** In points on an A4 page: the left edge and the width of the content, and the top of the footer. */
export const LEFT = 56;
export const WIDTH = 483;
export const FOOT = 792;

export const LOGO = {
  disc: 'M41 0C62 0 80 15 80 39c0 25-15 41-40 41C16 80 0 65 0 41 0 16 18 0 41 0Z',
  letter:
    'M27 18c3 0 5 2 5 5v13.5c8-1 13.5-6 15.5-14.5 .7-3 3-4.5 5.8-4 3 .6 4.7 3.2 4 6.2-1.7 7.3-5.3 12.7-10.6 16 5.6 3 9.3 8 11.1 14.8 .8 3-.8 5.7-3.7 6.5-2.9 .7-5.4-.8-6.2-3.8C45.8 49.9 40.5 46 32 45.4V57c0 3-2 5-5 5s-5-2-5-5V23c0-3 2-5 5-5Z',
};
