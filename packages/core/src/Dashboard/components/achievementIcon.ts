/*
 * Picks the drawing for an achievement: a reached level has its own, while the others get a
 * placeholder, a trophy for the life goal and a medal for the rest.
 */
import { type Drawing } from '../../Images';
import { MedalBronze, MedalGold, MedalPlaceholder, MedalSilver, TrophyGold, TrophyPlaceholder } from '../../Images/Achievements';
import { AchievementsLevelsEnum as Levels } from '../model/achievements';

/**
 * The `Record` type makes a new level without a drawing a compile error.
 */
const reachedIcons: Readonly<Record<Levels, Drawing>> = {
  [Levels.bronze]: MedalBronze,
  [Levels.silver]: MedalSilver,
  [Levels.gold]: MedalGold,
  [Levels.lifeGoal]: TrophyGold,
};

export function achievementIconFromLevel(level: Levels, isReached: boolean): Drawing {
  if (isReached) {
    return reachedIcons[level];
  }
  return level === Levels.lifeGoal ? TrophyPlaceholder : MedalPlaceholder;
}
