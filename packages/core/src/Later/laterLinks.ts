import { type MessageId } from '../Language';
import { ScreenNames as Names } from '../Routes';

type Title = MessageId;

/**
 * Where finished pages are reached until the page stands that will lead to them: a line for each, with the id of its title
 * and, where the page needs them, its parameters. Lines of a placeholder go with it.
 */
export const laterLinks: Record<string, Record<string, Title | { title: Title; params: object }> | undefined> = {
  [Names.Dashboard]: {
    [Names.FoodInsightsSettingsModal]: 'dashboard.bestWorstDays.settings',
    [Names.Profile]: '_common.profile',
    [Names.TherapyReportInformation]: 'therapyReport.dashboard.buttonTitle',
    [Names.ChatStack]: 'chat.chats',
    [Names.Resources]: 'programs.toolkit.2.0.library',
  },
};
