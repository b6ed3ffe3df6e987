import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { showLeftHealthAppSnack } from '../../Dashboard';
import { Button } from '../../UI/buttons';
import { Text } from '../../UI/text';

export interface License {
  key: string;
  name: string;
  version: string;
  license: string;
  licenseUrl?: string;
  /** The package's own address. */
  repository: string;
}

/** A package that the app uses. The links to its repository and its licence lead out of the app. */
export function LicensesListItem({ name, version, license, licenseUrl, repository }: License) {
  const dispatch = useDispatch();
  const { colors, fonts } = getTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.white }]}>
      {/* Lies under the texts, so that the licence button isn't nested in another button. */}
      <Button
        testID="license_package"
        accessibilityLabel={`${name} ${version}`}
        style={StyleSheet.absoluteFill}
        onPress={() => dispatch(showLeftHealthAppSnack(repository))}
      />
      <View style={styles.silent} aria-hidden>
        <Text numberOfLines={1} style={{ fontFamily: fonts.semibold }}>
          {name}
        </Text>
      </View>
      <Button
        testID="license_text"
        disabled={!licenseUrl}
        style={styles.license}
        onPress={() => licenseUrl && dispatch(showLeftHealthAppSnack(licenseUrl))}
      >
        <Text numberOfLines={1} type="small">
          {license}
        </Text>
      </Button>
      <View style={styles.silent} aria-hidden>
        <Text numberOfLines={1} type="small">
          {version}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, paddingHorizontal: 16, paddingVertical: 12 },
  silent: { pointerEvents: 'none' },
  license: { alignSelf: 'flex-start', paddingVertical: 6 },
});
