export { ArticleOverview } from './ArticleOverview';
export { SymptomCheckerIntroModal } from './SymptomCheckerIntroModal';
export { SymptomCheckerScreen } from './SymptomCheckerScreen';
export { SymptomRecommendations } from './SymptomRecommendations';
