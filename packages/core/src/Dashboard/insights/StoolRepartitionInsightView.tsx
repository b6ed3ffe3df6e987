/*
 * Lists stool types with their percentages, a few on the card and the complete list on a
 * full-screen page. Store entries are first converted to row items, which feed both places in the
 * order of the selector. Without entries a single placeholder row is shown, and with few entries
 * there is no footer, so the page can't be opened.
 */
import { getTheme } from '@kelvo/theme';
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { getSliderValue } from '../../Tracking';
import { getstoolTypePayload } from '../dashboardSelectors';
import { InsightTypesEnum } from '../dashboardTypes';
import { insightHeaderTitleFromType } from '../model/insightTexts';
import { InsightFooter } from './InsightCard';
import { InsightPage } from './InsightPage';
import { StoolCard } from './StoolCard';
import { type StoolItem, StoolRepartitionProgressionView } from './StoolRepartitionProgressionView';

const STOOL_TYPES = 8;
/**
 * With 3 entries the card shows them all without a footer; with 4 it shows 3, and the footer opens
 * the page with all 4.
 */
const ROWS = 3;

const nothingTracked: StoolItem = { type: 0, percentage: 100 };

const Divider = () => <View style={[styles.divider, { backgroundColor: getTheme().colors.lightGrey }]} />;

/** The share of each form of stool. */
export function StoolRepartitionInsightView() {
  const formatMessage = useFormatMessage();
  // Kept outside the children of StoolCard, so it survives while the loading sign replaces them.
  const [isOpen, setOpen] = useState(false);
  const types = useSelector(getstoolTypePayload);
  // Keeps the same array until the store data changes. A type without a slider value becomes 0,
  // the type of the placeholder row. Several rows may end up with it, which does no harm because
  // rows are keyed by index.
  const stoolData = useMemo(
    () => types.map(({ type, percentage }): StoolItem => ({ type: getSliderValue(STOOL_TYPES, type) ?? 0, percentage })),
    [types],
  );
  return (
    <StoolCard insightType={InsightTypesEnum.stoolTypes} testID="stool-types-insight">
      <StoolRepartitionInsightDemoView stoolData={stoolData.slice(0, ROWS)} />
      {stoolData.length === 0 && <StoolRepartitionProgressionView stoolItem={nothingTracked} />}
      {stoolData.length > ROWS && <InsightFooter openDetailView={() => setOpen(true)} />}
      <InsightPage
        isOpen={isOpen}
        handleTouchCloseButton={() => setOpen(false)}
        title={formatMessage(insightHeaderTitleFromType(InsightTypesEnum.stoolTypes))}
      >
        <FlatList
          data={stoolData}
          keyExtractor={(_row, index) => `${index}`}
          ItemSeparatorComponent={Divider}
          renderItem={({ item }) => <StoolRepartitionProgressionView stoolItem={item} />}
        />
      </InsightPage>
    </StoolCard>
  );
}

const StoolRepartitionInsightDemoView = ({ stoolData }: { stoolData: readonly StoolItem[] }) =>
  stoolData.map((stoolItem, index) => (
    <View key={index}>
      {index > 0 && <Divider />}
      <StoolRepartitionProgressionView stoolItem={stoolItem} />
    </View>
  ));

const styles = StyleSheet.create({ divider: { width: '93%', height: 1, alignSelf: 'center' } });
