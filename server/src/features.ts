import * as accounts from './accounts';
import * as articles from './articles';
import * as chat from './chat';
import { type Feature } from './context';
import * as diseaseMonitoring from './diseaseMonitoring';
import * as doctors from './doctors';
import * as exports from './exports';
import * as feedback from './feedback';
import * as food from './food';
import * as foodLists from './foodLists';
import * as journey from './journey';
import * as media from './media';
import * as medication from './medication';
import * as notifications from './notifications';
import * as programmes from './programmes';
import * as questionnaires from './questionnaires';
import * as recipes from './recipes';
import * as tracking from './tracking';

/** Demo data are created in this order: `accounts` comes first, because the other features add data to its accounts. */
export const features: readonly Feature[] = [
  accounts,
  tracking,
  food,
  medication,
  media,
  articles,
  foodLists,
  programmes,
  questionnaires,
  diseaseMonitoring,
  recipes,
  journey,
  doctors,
  exports,
  feedback,
  notifications,
  chat,
];
