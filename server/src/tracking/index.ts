export { ownFoods } from './ownFoods';
