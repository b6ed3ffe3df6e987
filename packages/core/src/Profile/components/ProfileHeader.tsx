/*
 * Combines the user's metadata with the profile picture in one row. The picture is a button that
 * offers the camera or the gallery, and the image hook supplies both actions and the path of the
 * encrypted file. The facts beside it depend on the state of the e-mail address, so one or two
 * addresses can appear.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../Account';
import { ProfilePlaceholder } from '../../Images/Profile';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { EncryptedImage, showImagePickerOptions } from '../../UI/pictures';
import { testConstants } from '../../UI/testIds';
import { Text } from '../../UI/text';
import { useProfileImage } from '../hooks/useProfileImage';

const ids = testConstants.profile;

/**
 * The value is nested in the label's text, so both wrap together as one paragraph, while the test
 * id still finds the value alone.
 */
function Fact({ label, value, testID }: { label: string; value?: string | null; testID?: string }) {
  const { colors, fonts } = getTheme();
  return (
    <Text style={[styles.fact, { color: colors.darkGrey }]}>
      {label}{' '}
      <Text testID={testID} style={[styles.fact, { color: colors.black, fontFamily: fonts.medium }]}>
        {value}
      </Text>
    </Text>
  );
}

/** Shows who is signed in: picture, name, and the confirmed and unconfirmed e-mail addresses. */
export function ProfileHeader() {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { encryptedImagePath, addPictureFromCamera, addPictureFromGallery } = useProfileImage();
  // Without user data all four are undefined: the nickname row stays with no value, and both
  // address rows are left out.
  const { nickname, email, unverifiedEmail, previouslyConfirmedEmail } = useUserMetaData((user) => user) ?? {};
  // One element for three cases: no picture, a picture that is still loading, and one that fails
  // to load.
  const placeholder = <ProfilePlaceholder width={PICTURE} height={PICTURE} />;
  // While a new address waits for confirmation, the confirmed row shows the earlier one. If A was
  // confirmed and B is unverified, the rows show A and B. Without an unverified address, or
  // without an earlier one, the confirmed row falls back to email.
  return (
    <View style={[styles.cell, { backgroundColor: colors.white, borderColor: colors.lightGrey }]}>
      <Button
        testID="profile_picture"
        accessibilityLabel={formatMessage({ id: 'imagePicker.dialog.selectPhoto' })}
        style={styles.picture}
        onPress={() => showImagePickerOptions(formatMessage, addPictureFromCamera, addPictureFromGallery)}
      >
        {encryptedImagePath ? (
          <EncryptedImage
            encryptedPath={encryptedImagePath}
            loadingIndicator={placeholder}
            errorComponent={placeholder}
            contentFit="cover"
            style={styles.picture}
          />
        ) : (
          placeholder
        )}
      </Button>
      <View style={styles.facts}>
        <Fact label={formatMessage({ id: 'profile.nickname' })} value={nickname} testID={ids.name} />
        {Boolean(email) && (
          <Fact
            label={formatMessage({ id: 'profile.confirmedEmail' })}
            value={(unverifiedEmail && previouslyConfirmedEmail) || email}
            testID={ids.email}
          />
        )}
        {Boolean(unverifiedEmail) && (
          <Fact
            label={`${formatMessage({ id: 'profile.status' })} ${formatMessage({ id: 'profile.unconfirmedEmail' })}`}
            value={unverifiedEmail}
            testID={ids.email}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Declared below the component but read only when it renders, by which time the module has been
 * evaluated. The styles read it at once, so it must stay above them.
 */
const PICTURE = 80;

/**
 * Half of 80 gives a radius of 40, which makes the picture a circle, and the hidden overflow clips
 * the image to it.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderBottomWidth: 1 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2, overflow: 'hidden' },
  facts: { flex: 1, gap: 4 },
  fact: { fontSize: 15, lineHeight: 21 },
});
