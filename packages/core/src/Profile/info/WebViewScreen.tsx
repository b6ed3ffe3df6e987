import { openBeside } from '@kelvo/platform/links';
import { WebFrame } from '@kelvo/platform/webPage';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { isOwnAddress } from '../../Api';
import { TemplateTextButton } from '../../UI/buttons';
import { fixedCard } from '../../UI/headers';
import { PrimaryStatusBar } from '../../UI/layouts';

type Params = { link?: string; source?: { uri?: string; html?: string }; title?: string };

/** Shows one web page. Other sites refuse to be framed: they open beside the app. */
export function WebViewScreen() {
  const { link, source, title = '' } = useRoute<RouteProp<Record<'page', Params | undefined>>>().params ?? {};
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  const address = link ?? source?.uri;
  const isWebAddress = /^https?:\/\//i.test(address ?? '');
  return (
    <View style={fixedCard}>
      <PrimaryStatusBar />
      {address && isWebAddress && !isOwnAddress(address) && <Elsewhere address={address} />}
      {address && isWebAddress && isOwnAddress(address) && <WebFrame title={title} address={address} />}
      {!address && source?.html && <WebFrame title={title} html={source.html} />}
    </View>
  );
}

/** Some browsers open a page only during a touch: then the user touches once more. */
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
