import { theme as defaultTheme, type Theme } from './tokens';

const green = '#1FA956';
const red = '#FF0000';

export const brandTheme: Theme = {
  ...defaultTheme,
  colors: {
    ...defaultTheme.colors,
    primary: green,
    teal: green,
    persianGreen: green,
    sea: green,
    confirmingGrey: green,
    primaryDark: '#198745',
    primaryOpacity: 'rgba(31, 169, 86, 0.06)',
    persianGreenOpacity: 'rgba(31, 169, 86, 0.06)',
    primaryOpacity10: 'rgba(31, 169, 86, 0.10)',
    primaryDisabled: 'rgba(31, 169, 86, 0.10)',
    seaDisabled: 'rgba(31, 169, 86, 0.20)',
    destructiveRed: red,
    babyRed: red,
    orangeRed: red,
    darkOrange: red,
    babyBlue: '#53C0DA',
    ibsYellow: '#FFF8CC',
    ibdGreeen: '#D2EEDD',
    hbBlue: '#DDF2F8',
  },
};
