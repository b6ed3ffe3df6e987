import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';

/** From the last hour of the day back to the first. */
const greetings = [
  { from: 23, id: 'dashboard.greetings.hey', defaultMessage: 'Hey,' },
  { from: 18, id: 'dashboard.greetings.goodEvening', defaultMessage: 'Good Evening,' },
  { from: 12, id: 'dashboard.greetings.goodAfternoon', defaultMessage: 'Good Afternoon,' },
  { from: 5, id: 'dashboard.greetings.goodMoring', defaultMessage: 'Good Morning,' },
  { from: 0, id: 'dashboard.greetings.hey', defaultMessage: 'Hey,' },
];

export function Greeting() {
  const formatMessage = useFormatMessage();
  const nickname = useUserMetaData((user) => user?.nickname);
  const { colors, typography } = getTheme();
  const hour = now().getHours();
  const greeting = greetings.find(({ from }) => hour >= from);
  return (
    <View style={[styles.greeting, { borderBottomColor: colors.offWhite }]}>
      <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.hello, { color: colors.primary }]}>
        {greeting && formatMessage(greeting)}
      </Text>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        style={[styles.name, { color: colors.black, fontFamily: typography.headerClinicalTrial }]}
      >
        {`${nickname ?? ''}!`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  greeting: { paddingBottom: 16, borderBottomWidth: 1 },
  hello: { fontSize: 14 },
  name: { fontSize: 30, lineHeight: 36 },
});
