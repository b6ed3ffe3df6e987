import { AlertHost } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { germanMessages } from '@kelvo/translations';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { TemplateTextButton } from '../UI/buttons';
import { PhotoCropper } from '../UI/cropping';
import { NavigationHeader } from '../UI/layouts';
import { ToastProvider } from '../UI/toasts';
import { articlePages } from './pages/articles';
import { buttonPages } from './pages/buttons';
import { chartPages } from './pages/charts';
import { dialogPages } from './pages/dialogs';
import { drawingPages } from './pages/drawings';
import { fieldPages } from './pages/fields';
import { foodListPages } from './pages/foodLists';
import { carouselPages, pagerPages } from './pages/pagers';
import { photoPages } from './pages/photos';
import { pickerPages } from './pages/pickers';
import { screenPages } from './pages/screens';
import { textPages } from './pages/texts';

/** Pages that fill the screen and bring their own scrolling. */
const fullPages = { ...screenPages, ...pagerPages };

const pages = {
  ...textPages,
  ...buttonPages,
  ...fieldPages,
  ...pickerPages,
  ...photoPages,
  ...dialogPages,
  ...articlePages,
  ...foodListPages,
  ...drawingPages,
  ...chartPages,
  ...carouselPages,
  ...fullPages,
};

/** Makes the ScrollView focusable. Otherwise a page without controls could not be scrolled by keyboard. */
const byKeyboard: object = { tabIndex: 0 };

/** "?gallery=buttons" opens the page "buttons", "?gallery" the list of all pages. */
const pageInAddress = () => new URLSearchParams(globalThis.location?.search).get('gallery') ?? '';

/** Shows the UI components in all their states, for developers and the end-to-end tests. It runs without the rest of the app. */
export function Gallery() {
  const [page, setPage] = useState(pageInAddress);
  const Content = pages[page];
  const backToList = {
    isBackButton: true,
    accessibilitytLabel: 'Zurück zur Übersicht',
    onLeftButtonPress: () => {
      setPage('');
    },
  };
  return (
    <SafeAreaProvider>
      <IntlProvider locale="de" defaultLocale="en" messages={germanMessages}>
        <ToastProvider>
          <View testID={`gallery_${page || 'list'}`} style={[styles.screen, { backgroundColor: getTheme().colors.white }]}>
            {page in fullPages && Content ? (
              <Content />
            ) : (
              <>
                <NavigationHeader title={page || 'Galerie'} numberOfLines={1} leftButton={Content && backToList} />
                <ScrollView {...byKeyboard} contentContainerStyle={styles.page}>
                  {Content ? <Content /> : <PageList onPick={setPage} />}
                </ScrollView>
              </>
            )}
          </View>
          <PhotoCropper />
        </ToastProvider>
        <AlertHost color={getTheme().colors.primary} />
      </IntlProvider>
    </SafeAreaProvider>
  );
}

function PageList({ onPick }: { onPick: (page: string) => void }) {
  return Object.keys(pages).map((name) => (
    <TemplateTextButton
      key={name}
      title={name}
      testID="gallery_page"
      underline={false}
      onPress={() => {
        onPick(name);
      }}
    />
  ));
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { padding: 15, paddingBottom: 60 },
});
