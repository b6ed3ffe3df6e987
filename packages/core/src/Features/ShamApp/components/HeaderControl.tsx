import { getTheme } from '@kelvo/theme';
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const drawings = {
  Profile:
    'M12 2.5a9.5 9.5 0 1 1 0 19a9.5 9.5 0 1 1 0-19ZM12 6.5a3.2 3.2 0 1 1 0 6.4a3.2 3.2 0 1 1 0-6.4ZM5.8 19c.8-3 3.2-4.2 6.2-4.2s5.4 1.2 6.2 4.2',
  Chat: 'M12 3.5c5.2 0 9 3.4 9 7.7s-3.8 7.7-9 7.7c-1.2 0-2.3-.2-3.3-.5L4 20.5l1.2-4C3.8 15.1 3 13.3 3 11.2c0-4.3 3.8-7.7 9-7.7ZM8 9.7h8M8 13h5',
};

interface Props {
  name: keyof typeof drawings;
  route: string;
  size: number;
}

/** A drawing at the edge of the header that opens a page. */
export function HeaderControl({ name, route, size }: Props) {
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  return (
    <Pressable role="button" testID={name} accessibilityLabel={name} style={styles.control} onPress={() => navigation.navigate(route)}>
      <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none">
        <Path d={drawings[name]} stroke={getTheme().colors.primary} strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: { minWidth: 44, minHeight: 44, marginHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
});
