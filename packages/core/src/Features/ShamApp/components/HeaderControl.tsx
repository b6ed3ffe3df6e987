/*
 * Renders an icon button that navigates to the route it is given. The name selects the icon and
 * also serves as the test id.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Icon } from '../../../UI/icons';

/**
 * The keys are the names that Props allows, so adding an entry here is enough to permit another
 * button.
 */
const icons = { Profile: 'account', Chat: 'chat' } as const;

interface Props {
  name: keyof typeof icons;
  /**
   * Any string is accepted, so the compiler doesn't notice a route that is not registered.
   */
  route: string;
  size: number;
}

/** An icon button in the header that opens a screen. */
export function HeaderControl({ name, route, size }: Props) {
  // Used for the label of Profile alone. Other names are read out as they are, so Chat is
  // announced as "Chat" in every language.
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  return (
    <Pressable
      role="button"
      testID={name}
      accessibilityLabel={name === 'Profile' ? formatMessage({ id: '_common.profile' }) : name}
      style={styles.control}
      onPress={() => navigation.navigate(route)}
    >
      <Icon name={icons[name]} size={size} color={getTheme().colors.primary} />
    </Pressable>
  );
}

/**
 * The touch area stays at least 44 by 44 whatever the icon size, so an icon of 24 is centred in
 * it.
 */
const styles = StyleSheet.create({
  control: { minWidth: 44, minHeight: 44, marginHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
});
