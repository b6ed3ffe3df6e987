import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ColorText } from '../markup';
import { Text } from '../text';

export interface HeaderProps {
  /** May hold text markup. */
  title?: string;
  step?: string;
  subtitle?: string;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  description?: string;
}

/** The head of a form: the current step, the question, and an explanation. */
export function Header({ title, step, subtitle, icon, style, description }: HeaderProps) {
  const { colors, fonts } = getTheme();
  const line = { fontFamily: fonts.sourceCodeProMedium, color: colors.grey };
  const heading = { fontFamily: fonts.BlackerProDisplayBold, fontSize: 22, lineHeight: 32, textAlign: 'left' } as const;
  return (
    <View style={style}>
      {Boolean(step) && (
        <Text type="small" style={line}>
          {step}
        </Text>
      )}
      {Boolean(subtitle) && (
        <Text type="small" style={line}>
          {subtitle}
        </Text>
      )}
      <View style={description ? styles.column : styles.row}>
        {icon}
        {Boolean(title) && (
          <View accessibilityRole="header" style={[styles.title, Boolean(icon) && styles.besideIcon]}>
            <ColorText regularTextStyle={{ ...heading, color: colors.black }} coloredTextStyle={heading}>
              {title}
            </ColorText>
          </View>
        )}
        {Boolean(description) && (
          <Text type="small" style={[styles.description, { color: colors.grey }]}>
            {description}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { flexDirection: 'column' },
  title: { flexShrink: 1 },
  besideIcon: { marginLeft: 10 },
  description: { marginTop: 8, textAlign: 'left' },
});
