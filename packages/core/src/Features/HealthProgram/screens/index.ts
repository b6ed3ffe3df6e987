export { ArticleOverview } from './ArticleOverview';
