export { deleteFavouriteMealItem, MealItemOperations, saveMealItem, storeFavouriteMealItem } from './favouriteMeals';
export {
  copyImageToMealItemImageFolder,
  createMealItemImageDirectoryIfDoesntExist,
  getImageDirectoryPath,
  getMealItemImageFullPath,
  getMealItemImageFullPathForReading,
  isTempImageDifferentFromCurrentImage,
  isWebAddress,
  saveMealItemImage,
} from './mealPhotos';
