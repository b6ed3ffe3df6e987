import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';

interface GoalRowProps {
  text: string;
  onPress?: () => void;
  testID?: string;
}

function GoalRow({ text, color, textStyle, before, after, ...rest }: GoalRowProps & GoalRowLook) {
  return (
    <Button accessibilityLabel={text} {...rest} style={styles.row}>
      {before}
      <Text style={[styles.text, { color, fontFamily: getTheme().fonts.regular }, textStyle]}>{text}</Text>
      {after}
    </Button>
  );
}

interface GoalRowLook {
  color: string;
  textStyle?: TextStyle | false;
  before?: ReactNode;
  after?: ReactNode;
  disabled?: boolean;
}

export interface AddGoalButtonProps extends GoalRowProps {
  disabled?: boolean;
  variant?: 'dusk' | 'primary';
}

export function AddGoalButton({ variant = 'dusk', disabled = false, ...rest }: AddGoalButtonProps) {
  const { primary, dusk2, emptyGrey } = getTheme().colors;
  const isPrimary = variant === 'primary';
  const color = isPrimary && !disabled ? primary : dusk2;
  return (
    <GoalRow
      {...rest}
      disabled={disabled}
      color={color}
      textStyle={{ ...(isPrimary && styles.upperCase), ...(disabled && styles.faint) }}
      before={<Icon name="add" color={disabled ? emptyGrey : color} />}
    />
  );
}

export function RemoveGoalButton(props: GoalRowProps) {
  const { dusk2 } = getTheme().colors;
  return <GoalRow {...props} color={dusk2} textStyle={styles.wide} after={<Icon name="close" color={dusk2} />} />;
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', justifyContent: 'flex-start', gap: 8 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
  upperCase: { textTransform: 'uppercase' },
  faint: { opacity: 0.3 },
  wide: { flexGrow: 1 },
});
