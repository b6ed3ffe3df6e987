import { defaultTheme, getTheme } from '@kelvo/theme';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '../icons';
import { ColorText } from '../markup';
import { Text } from '../text';

export interface InfoBlockProps {
  /** May hold text markup. */
  title?: string;
  header?: string;
  color?: string;
  showIcon?: boolean;
  iconType?: 'info' | 'error';
  style?: StyleProp<ViewStyle>;
  /** The handlers of the link tags, in order. */
  linkEvents?: (() => void)[];
}

export function InfoBlock({
  title,
  header,
  color = defaultTheme.colors.grey,
  showIcon = true,
  iconType = 'info',
  style,
  linkEvents,
}: InfoBlockProps) {
  const { colors } = getTheme();
  const { fonts } = defaultTheme;
  const body = { fontFamily: fonts.regular, fontSize: 12, lineHeight: 18, flexShrink: 1 };
  return (
    <View style={style}>
      <View style={styles.row}>
        {showIcon && <Icon name={iconType} size={18} color={color} />}
        <View style={[styles.texts, showIcon && styles.besideIcon]}>
          {Boolean(header) && (
            <Text style={[styles.header, { fontFamily: fonts.semibold, color: defaultTheme.colors.grey }]}>{header}</Text>
          )}
          <ColorText
            regularColor={color}
            regularTextStyle={{ ...body, color }}
            coloredTextStyle={body}
            linkTextStyle={{ color: colors.sea, textDecorationLine: 'underline', fontFamily: fonts.BlackerProDisplayRegular }}
            linkEvents={linkEvents}
          >
            {title}
          </ColorText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  texts: { flex: 1 },
  besideIcon: { marginLeft: 8 },
  header: { fontSize: 12, lineHeight: 18, marginBottom: 5 },
});
