export {
  getCategoriesOverviewAvailableHeightForDrawing,
  getSymptomScoreOverviewAvailableHeightForDrawing,
  NAVIGATION_TOP_BAR_HEIGHT,
} from './chartHeights';
export { LabelTab } from './LabelTab';
export { symptomLevelText } from './symptomLevels';
