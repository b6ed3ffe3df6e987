import { useWindowDimensions } from 'react-native';

import { getCategoriesOverviewAvailableHeightForDrawing, getSymptomScoreOverviewAvailableHeightForDrawing } from '../../../Charts/card';
import { cellRange, type Range } from '../../../Charts/plot';
import { type PeriodOverview } from '../../overviewsTypes';

export const CARD_MARGIN = 12;

/** Every month is drawn with 31 days, so that a day always has the same width. */
export const MONTH_CELLS = 31;

export const periodRange = (overview: PeriodOverview): Range => cellRange(overview === 'weekly' ? 7 : MONTH_CELLS);

/** In a month, the line after every fifth day is stronger. */
export const isAfterFifthDay = (line: number): boolean => (line + 0.5) % 5 === 0;

/** The width of a card, and how its height is divided between the header and the chart. */
export function useCardSize(drawingAreaHeight: number): { width: number; headerHeight: number; chartHeight: number } {
  const { width } = useWindowDimensions();
  return { width: width - 2 * CARD_MARGIN, headerHeight: (drawingAreaHeight * 2) / 7, chartHeight: (drawingAreaHeight * 5) / 7 };
}

/** The heights of the symptom scores and of the chart below them. Re-renders when the size of the window changes. */
export function useDrawingHeights(): { scores: number; categories: number } {
  useWindowDimensions();
  return { scores: getSymptomScoreOverviewAvailableHeightForDrawing(), categories: getCategoriesOverviewAvailableHeightForDrawing() };
}
