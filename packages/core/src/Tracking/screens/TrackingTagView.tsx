import { type TrackingCategory, trackingIconFrom, trackingTypesFrom } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { TrackingIcon } from '../../Images/Tracking';
import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';
import { EditorPage } from '../components/EditorPage';
import { TagsComponent } from '../components/tags/TagsComponent';
import { TrackingSliderTextArray } from '../model/sliderTexts';

/** A category that is answered with tags alone. */
export function TrackingTagView({ trackingCategoryType }: { trackingCategoryType: TrackingCategory }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const [type] = trackingTypesFrom(trackingCategoryType);
  if (!type) {
    return null;
  }
  const icon = trackingIconFrom(type);
  return (
    <EditorPage category={trackingCategoryType}>
      <View style={styles.question}>
        {icon && <TrackingIcon name={icon} color={colors.mediumGrey} />}
        <Text type="small" style={[styles.text, { color: colors.darkGrey }]}>
          {formatMessage(TrackingSliderTextArray.trackingQuestionString(type))}
        </Text>
      </View>
      <TagsComponent forceUnlocked trackingType={type} style={styles.tags} />
    </EditorPage>
  );
}

const styles = StyleSheet.create({
  question: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  tags: { flex: 1 },
});
