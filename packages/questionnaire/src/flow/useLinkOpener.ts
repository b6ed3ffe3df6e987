import { ScreenNames } from '@kelvo/core/Routes';
import { openLink } from '@kelvo/platform/links';
import { type NavigationProp, useNavigation } from '@react-navigation/native';

type Navigation = NavigationProp<Record<string, object>>;

const knows = (navigation: Navigation | undefined, route: string): boolean =>
  navigation !== undefined && (navigation.getState().routeNames.includes(route) || knows(navigation.getParent(), route));

/** Opens a link inside the app. The sign-up has no such page: there the browser shows it. */
export function useLinkOpener() {
  const navigation = useNavigation<Navigation>();
  return (link: string, title?: string) => {
    if (knows(navigation, ScreenNames.InAppBrowser)) {
      navigation.navigate(ScreenNames.InAppBrowser, { link, title });
    } else {
      void openLink(link);
    }
  };
}
