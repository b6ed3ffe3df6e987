import { windowSize } from '@kelvo/platform/window';

/** The header of the journal, without what a notch takes. */
export const NAVIGATION_TOP_BAR_HEIGHT = 128;

/** Everything else that the week and the month show: the picker, which grows with the window, labels, margins and the tab bar. */
const surroundings = NAVIGATION_TOP_BAR_HEIGHT + 0.16 * windowSize().width + 19 + 35 + 48.5 + 15;

/** Lower ones can't be read. On a phone held sideways the page scrolls instead. */
const SMALLEST = 260;

/** As much as is left, and no more than looks good at the window's width. */
function availableHeight(): number {
  const { width, height } = windowSize();
  return Math.min(Math.max(height - surroundings, SMALLEST), 1.05 * (width - 24));
}

// The symptom scores stand above the chart of the chosen type.
export const getSymptomScoreOverviewAvailableHeightForDrawing = (): number => (7 / 15) * availableHeight();
export const getCategoriesOverviewAvailableHeightForDrawing = (): number => (8 / 15) * availableHeight();
