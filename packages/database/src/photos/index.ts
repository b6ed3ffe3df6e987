export { deleteFavouriteMealItem, MealItemOperations, saveMealItem, storeFavouriteMealItem } from './favouriteMeals';
export { removeFormerPhotos } from './formerPhotos';
export {
  copyImageToMealItemImageFolder,
  createMealItemImageDirectoryIfDoesntExist,
  getImageDirectoryPath,
  getMealItemImageFullPath,
  getMealItemImageFullPathForReading,
  isTempImageDifferentFromCurrentImage,
  saveMealItemImage,
} from './mealPhotos';
