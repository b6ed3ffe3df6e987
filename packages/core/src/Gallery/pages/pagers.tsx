/*
 * Demonstrates three ways to move between pages sideways: a pager, tabs and a carousel. In each,
 * the current index lives in state here and is updated by the control's callback, so the text and
 * colours around it follow. The pager and the tabs share Rows, whose content scrolls vertically,
 * which shows that both directions of scrolling work together. Those that need the whole screen
 * are exported apart from the carousel, which sits in a Specimen.
 */
import { getTheme } from '@kelvo/theme';
import { useRef, useState, type ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TemplateButton } from '../../UI/buttons';
import { Carousel, Pager, TabView, type SnapHandle } from '../../UI/pager';
import { Text } from '../../UI/text';
import { Specimen } from '../Specimen';

/**
 * The numbers 1 to 30, enough lines to overflow a usual phone screen.
 */
const rows = Array.from({ length: 30 }, (_, row) => row + 1);

/** A page that scrolls. */
function Rows({ title }: { title: string }) {
  // On the web, a tabIndex of 0 lets the keyboard reach the scroll area, so that the arrow keys
  // can scroll it. Typing it as a plain object keeps the property out of the check against
  // ScrollView's props.
  const byKeyboard: object = { tabIndex: 0 };
  return (
    <ScrollView {...byKeyboard} contentContainerStyle={styles.rows}>
      {rows.map((row) => (
        <Text key={row}>{`${title}, Zeile ${row}`}</Text>
      ))}
    </ScrollView>
  );
}

/**
 * The button never sets the chapter itself. It asks the pager to move, and the pager reports the
 * page through onSnap, so swipes and presses update the title by the same path. The index counts
 * from zero: chapter 0 reads "Weiter (1 von 4)".
 */
function Chapters() {
  const pager = useRef<SnapHandle>(null);
  const [chapter, setChapter] = useState(0);
  return (
    <View style={styles.screen}>
      <Pager
        ref={pager}
        testID="chapters"
        count={4}
        pageLabel={(page) => `Kapitel ${page + 1} von 4`}
        renderPage={(page) => <Rows title={`Kapitel ${page + 1}`} />}
        onSnap={setChapter}
      />
      <TemplateButton title={`Weiter (${chapter + 1} von 4)`} onPress={() => pager.current?.snapNext()} />
    </View>
  );
}

const days = ['3. März', '10. März', '17. März', '24. März', '31. März', '7. April', '14. April', '21. April'];

/**
 * The heading and the highlighted bar both follow the report index, which changes in onBeforeSnap.
 * While a drag is on, the heading is faded. Bars grow by 12 per page, from 60 for the first to 60
 * + 12 * 7 = 144 for the last, which fits the strip's height of 160; a longer list would need a
 * taller strip.
 */
function Reports() {
  const { colors } = getTheme();
  // Must equal the carousel's initialPage, or the heading would name another day than the one in
  // the centre. Index 5 is "7. April".
  const [report, setReport] = useState(5);
  const [isDragged, setDragged] = useState(false);
  return (
    <Specimen name="Carousel">
      <Text style={[styles.day, isDragged && styles.pale]}>{days[report]}</Text>
      <Carousel
        label="Berichte"
        count={days.length}
        initialPage={5}
        pageWidth={56}
        pageLabel={(page) => days[page] ?? ''}
        renderPage={(page) => (
          <View style={[styles.bar, { height: 60 + 12 * page, backgroundColor: page === report ? colors.primary : colors.lightGrey }]} />
        )}
        onBeforeSnap={setReport}
        onDrag={setDragged}
        style={styles.strip}
      />
    </Specimen>
  );
}

/**
 * When isSwipeable is left out, undefined is passed on, so TabView's own default applies.
 */
function Tabs({ titles, isSwipeable }: { titles: string[]; isSwipeable?: boolean }) {
  const [tab, setTab] = useState(0);
  return (
    <TabView
      titles={titles}
      selected={tab}
      onSelect={setTab}
      isSwipeable={isSwipeable}
      renderPage={(index) => <Rows title={titles[index] ?? ''} />}
    />
  );
}

/** Pages that fill the screen. */
export const pagerPages: Record<string, ComponentType> = {
  pager: Chapters,
  tabs: () => <Tabs titles={['Alle', 'Gut', 'Mäßig', 'Schlecht']} />,
  // The longer, capitalised titles also test how the tab bar deals with labels that need more
  // width.
  tabsWithoutSwipe: () => <Tabs isSwipeable={false} titles={['ALLE', 'FRÜHSTÜCK', 'MITTAGESSEN', 'ABENDESSEN', 'KLEINIGKEITEN']} />,
};

/**
 * A record of its own, because this page does not fill the screen as those above do.
 */
export const carouselPages: Record<string, ComponentType> = { carousel: Reports };

const styles = StyleSheet.create({
  screen: { flex: 1 },
  rows: { padding: 20, gap: 16 },
  day: { textAlign: 'center', marginBottom: 12 },
  pale: { opacity: 0.2 },
  strip: { height: 160 },
  bar: { width: 32, marginTop: 'auto', alignSelf: 'center', borderRadius: 16 },
});
