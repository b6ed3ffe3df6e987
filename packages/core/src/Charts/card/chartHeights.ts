import { windowSize } from '@kelvo/platform/window';

/** Height of the journal's header, without the inset of a notch. */
export const NAVIGATION_TOP_BAR_HEIGHT = 128;

/** Height of everything around the charts in an overview: header, type picker (16 % of the window's width), labels, margins, tab bar. */
const surroundings = NAVIGATION_TOP_BAR_HEIGHT + 0.16 * windowSize().width + 19 + 35 + 48.5 + 15;

/** The smallest total height at which the charts can be read. In landscape, the page scrolls instead of shrinking them further. */
const SMALLEST = 260;

/** The height left for the charts. It is limited in proportion to the window's width, so that the charts don't get too tall. */
function availableHeight(): number {
  const { width, height } = windowSize();
  return Math.min(Math.max(height - surroundings, SMALLEST), 1.05 * (width - 24));
}

// An overview has two charts: the symptom scores on top, and the chart of the selected tracking type below.
export const getSymptomScoreOverviewAvailableHeightForDrawing = (): number => (7 / 15) * availableHeight();
export const getCategoriesOverviewAvailableHeightForDrawing = (): number => (8 / 15) * availableHeight();
