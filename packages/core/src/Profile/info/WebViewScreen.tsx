import { openBeside } from '@kelvo/platform/links';
import { WebFrame } from '@kelvo/platform/webPage';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { isApiUrl } from '../../Api';
import { TemplateTextButton } from '../../UI/buttons';
import { fixedCard } from '../../UI/headers';
import { PrimaryStatusBar } from '../../UI/layouts';

type Params = { link?: string; source?: { uri?: string; html?: string }; title?: string };

/** Shows one of our own web pages in a frame. Other sites refuse to be framed, so they open in a new tab. */
export function WebViewScreen() {
  const { link, source, title = '' } = useRoute<RouteProp<Record<'page', Params | undefined>>>().params ?? {};
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  const address = link ?? source?.uri;
  const isWebAddress = /^https?:\/\//i.test(address ?? '');
  return (
    <View style={fixedCard}>
      <PrimaryStatusBar />
      {address && isWebAddress && !isApiUrl(address) && <Elsewhere address={address} />}
      {address && isWebAddress && isApiUrl(address) && <WebFrame title={title} address={address} />}
      {!address && source?.html && <WebFrame title={title} html={source.html} />}
    </View>
  );
}

/** Opens an external page in a new tab. Some browsers allow that only right after a touch, so there is also a button. */
function Elsewhere({ address }: { address: string }) {
  const navigation = useNavigation();
  const open = () => {
    const page = openBeside();
    if (page) {
      page.show(address);
      navigation.goBack();
    }
  };
  // eslint-disable-next-line react/exhaustive-deps -- once, when the screen opens
  useEffect(open, []);
  return <TemplateTextButton title={address} testID="open_page_beside" onPress={open} />;
}
