import { type QuickAction, quickActions } from '@kelvo/platform/quickActions';

import { type FormatMessage } from '../Language';
import { navigate, PersonalizedRecipesScreenNames, ScreenNames } from '../Routes';
import { navigateTracking } from '../Tracking';

function open(action: QuickAction | null) {
  switch (action?.type) {
    case 'TRACK':
      navigateTracking(() => navigate(ScreenNames.TrackingModal));
      break;
    case 'RECIPES':
      navigate(PersonalizedRecipesScreenNames.RecipeStack);
      break;
    case 'PROGRAMS':
      navigate(ScreenNames.ProgramV2);
      break;
  }
}

/**
 * Sets the shortcuts on the app's icon. Returns a function that removes the listener.
 * Browsers ignore these and show the shortcuts in app/public/manifest.webmanifest, so a new shortcut must be added there, too.
 */
export function configureQuickActions(formatMessage: FormatMessage): () => void {
  const item = (type: string, id: string, defaultMessage: string, icon: string) => ({
    type,
    title: formatMessage({ id, defaultMessage }),
    icon,
    userInfo: { url: '' },
  });
  quickActions.set([
    item('TRACK', '_common.track', 'Track', 'add'),
    item('RECIPES', 'recipe.topBar.Recipes', 'Recipes', 'recipes'),
    item('PROGRAMS', '_common.programs', 'Programs', 'programs'),
  ]);
  quickActions.initial().then(open, () => undefined);
  return quickActions.onAction(open);
}
