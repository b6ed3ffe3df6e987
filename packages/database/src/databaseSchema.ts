/*
 * Collects the schemas of the database's record types in one list, next to the version number that
 * they share. The fields themselves are defined in the imported modules, so a change there must be
 * matched by a new number here. One number covers the whole list: changing a single type raises it
 * for all of them.
 */
import { AccountInfo } from './account/AccountInfo';
import {
  Activity,
  ChatMessageSchema,
  Feedback,
  ReminderSchema,
  UnsavedTextSchema,
  UnsentWorkSchema,
  UserSetting,
} from './account/appRecords';
import { CustomFoodItem } from './food/CustomFoodItem';
import { FilterGroup, FoodGroupSchema, FoodTagSchema } from './food/foodRecords';
import { FoodItemSchema } from './food/FoodItemSchema';
import { RecipeFoodItem } from './food/RecipeFoodItem';
import { Medication, MedicationCustom } from './medication/Medication';
import { MedicationUnit } from './medication/MedicationUnit';
import {
  Article,
  ArticleFoodListItemSchema,
  ArticleRecipeList,
  Chapter,
  QuizChoice,
  QuizQuestion,
  TakeAway,
} from './program/articleRecords';
import { GoalSchema, Module, Phase, Program, SavedSymptom, Symptom, Tool } from './program/programRecords';
import { Recipe, RecipeCategory, RecipeSubcategory } from './recipe/Recipe';
import { TrackingCategoryElementSchema } from './tracking/kinds/categoryElement';
import { MealItem } from './tracking/MealItem';
import { CustomTag } from './tracking/tags';
import { TrackingData } from './tracking/TrackingData';
import { TrackingWarningSchema } from './tracking/TrackingWarning';

/**
 * Increase it whenever a schema changes, and add a step to `migrations.ts` if stored values must change too. A new record type alone
 * needs no increase: older versions of the app can then still open the file.
 */
export const schemaVersion = 114;

/**
 * A new record type needs an import above and an entry here. Most entries are the `schema`
 * property of an imported class or object, while others, such as `ReminderSchema`, are imported as
 * the schema itself, so check which form a module exports. `as const` makes the list a readonly
 * tuple: the compiler keeps the type of each entry by its position and rejects code that adds or
 * removes entries.
 */
export const databaseSchema = [
  AccountInfo.schema,
  TrackingData.schema,
  MealItem.schema,
  Recipe.schema,
  RecipeCategory.schema,
  RecipeSubcategory.schema,
  RecipeFoodItem.schema,
  CustomTag.schema,
  CustomFoodItem.schema,
  Medication.schema,
  MedicationCustom.schema,
  MedicationUnit.schema,
  TrackingCategoryElementSchema,
  ReminderSchema,
  FoodItemSchema.schema,
  FoodGroupSchema.schema,
  FoodTagSchema.schema,
  FilterGroup.schema,
  Feedback.schema,
  Activity.schema,
  UserSetting.schema,
  Article.schema,
  QuizChoice.schema,
  QuizQuestion.schema,
  Chapter.schema,
  Module.schema,
  Phase.schema,
  Program.schema,
  TakeAway.schema,
  Tool.schema,
  Symptom.schema,
  SavedSymptom.schema,
  ArticleFoodListItemSchema,
  GoalSchema,
  ChatMessageSchema,
  ArticleRecipeList.schema,
  UnsentWorkSchema,
  UnsavedTextSchema,
  TrackingWarningSchema,
] as const;
