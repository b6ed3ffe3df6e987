import { ScreenNames } from '@kelvo/core/Routes';
import { openLink } from '@kelvo/platform/links';
import { type NavigationProp, useNavigation } from '@react-navigation/native';

type Navigation = NavigationProp<Record<string, object>>;

const knows = (navigation: Navigation | undefined, route: string): boolean =>
  navigation !== undefined && (navigation.getState().routeNames.includes(route) || knows(navigation.getParent(), route));

/** Opens a link inside the app. During the sign-up, which has no page for that, the link opens in the browser. */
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
