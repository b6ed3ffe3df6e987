import { useFormatMessage } from '@kelvo/core/Language';
import { Button } from '@kelvo/core/UI/buttons';
import { BackButton } from '@kelvo/core/UI/headers';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';

/** The usual back button, which also calls `onPressed`. */
export function HeaderBackButton({ onPressed }: { onPressed: () => void }) {
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  if (!navigation.canGoBack()) {
    return null;
  }
  return (
    <Button
      testID="back"
      accessibilityLabel={formatMessage({ id: '_common.goBack' })}
      style={{ paddingHorizontal: 8 }}
      onPress={() => {
        navigation.goBack();
        onPressed();
      }}
    >
      <BackButton iconColor={getTheme().colors.primary} />
    </Button>
  );
}
