import { useWindowDimensions } from 'react-native';

import { getCategoriesOverviewAvailableHeightForDrawing, getSymptomScoreOverviewAvailableHeightForDrawing } from '../../../Charts/card';
import { cellRange, type Range } from '../../../Charts/plot';
import { type PeriodOverview } from '../../overviewsTypes';

export const CARD_MARGIN = 12;

/** Every month gets the room of the longest. */
export const MONTH_CELLS = 31;

export const periodRange = (overview: PeriodOverview): Range => cellRange(overview === 'weekly' ? 7 : MONTH_CELLS);

/** In a month, the line after every fifth day is stronger. */
export const isAfterFifthDay = (line: number): boolean => (line + 0.5) % 5 === 0;

/** How the height of a card is shared out, and how wide it is. */
export function useCardSize(drawingAreaHeight: number): { width: number; headerHeight: number; chartHeight: number } {
  const { width } = useWindowDimensions();
  return { width: width - 2 * CARD_MARGIN, headerHeight: (drawingAreaHeight * 2) / 7, chartHeight: (drawingAreaHeight * 5) / 7 };
}

/** The room for the symptom scores and for the chart below them, also after the window has changed. */
export function useDrawingHeights(): { scores: number; categories: number } {
  useWindowDimensions();
  return { scores: getSymptomScoreOverviewAvailableHeightForDrawing(), categories: getCategoriesOverviewAvailableHeightForDrawing() };
}
