export { deleteFavouriteMealItem, MealItemOperations, saveMealItem, storeFavouriteMealItem } from './favouriteMeals';
export {
  copyImageToMealItemImageFolder,
  createMealItemImageDirectoryIfDoesntExist,
  getImageDirectoryPath,
  getMealItemImageFullPath,
  getMealItemImageFullPathForReading,
  isTempImageDifferentFromCurrentImage,
  saveMealItemImage,
} from './mealPhotos';
