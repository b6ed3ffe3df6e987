import { windowSize } from '@kelvo/platform/window';

import { defaultColors } from './colors';

/** The families under which the app registers its font files; each weight is a family of its own. */
export const typography = {
  semibold: 'WorkSans-SemiBold',
  medium: 'WorkSans-Medium',
  regular: 'WorkSans-Regular',
  recoletaBold: 'Recoleta-Bold',
  recoletaAltBold: 'RecoletaAlt-Bold',
  recoletaAltMedium: 'RecoletaAlt-Medium',
  sourceCodeProBold: 'SourceCodePro-Bold',
  sourceCodeProSemiBold: 'SourceCodePro-SemiBold',
  sourceCodeProMedium: 'SourceCodePro-Medium',
  BlackerProDisplayBold: 'BlackerProDisplay-Bold',
  BlackerProDisplayRegular: 'BlackerProDisplay-Regular',
  BlackerProDisplayMedium: 'BlackerProDisplay-Medium',
};

export const theme = {
  fonts: typography,
  colors: defaultColors,
  typography: {
    color: '#505b7d',
    semibold: typography.semibold,
    medium: typography.medium,
    regular: typography.regular,
    header1: { fontSize: 32, lineHeight: 46, fontFamily: typography.regular },
    header2: { fontSize: 26, lineHeight: 40, fontFamily: typography.regular },
    header3: { fontSize: 21, lineHeight: 34.56, fontFamily: typography.regular },
    header4: { fontSize: 20, lineHeight: 27, fontFamily: typography.semibold },
    header5: { fontSize: 18, lineHeight: 18, fontFamily: typography.semibold },
    normal: { fontSize: 16, lineHeight: 24, fontFamily: typography.regular, letterSpacing: -0.28 },
    small: { fontSize: 14, lineHeight: 20, fontFamily: typography.regular },
    headerClinicalTrial: typography.recoletaAltMedium,
  },
  spacing: { xxs: 4, xs: 8, sm: 16, md: 24, lg: 48, xl: 64 },
  buttonShadow: { shadowColor: '#000', shadowOffset: { width: 0, height: 10 }, shadowRadius: 20, shadowOpacity: 0.1 },
  iconDimensions: { sm: 16, md: 24 },
};

export type Theme = typeof theme;

export const shimmerColors = ['#f6f8fa', '#ebebeb', '#f6f8fa'];

export const HeaderTheme = { dark: 'dark', light: 'light' } as const;

export const APPBAR_HEIGHT = 56;

/** The size of the window when the app started. It isn't updated when the device is rotated. */
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = windowSize();

export const defaults = { hitSlop: { top: 12, bottom: 12, left: 12, right: 12 } };
