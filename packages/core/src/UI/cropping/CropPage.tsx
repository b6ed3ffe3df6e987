/*
 * Lets the user crop one photo and answers through `choose`: with the part on Done, with null on
 * cancelling. `CropPage` handles opening and closing, while `Editor` waits for the preview and
 * then holds the part as its state. `CropArea` and the slider both change that part through
 * `change`, and the zoom is derived from it, so the two can't disagree.
 */
import { type Cropping, type Part, type Preview } from '@kelvo/platform/imagePicker';
import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Slider } from '../controls';
import { NavigationHeader } from '../layouts';
import { FullScreen } from '../modals';
import { Text } from '../text';
import { CropArea } from './CropArea';
import { MAX_ZOOM, middlePart, zoomedPart, zoomOf } from './part';
import { Loading } from '../loading';

/** The page on which the user crops a photo. It is open while `cropping` is given. */
export function CropPage({ cropping }: { cropping?: Cropping }) {
  const formatMessage = useFormatMessage();
  const [last, setLast] = useState(cropping); // keeps the photo visible while the page slides out
  // Setting state while rendering makes React render again at once with the new photo. The
  // comparison ends this after one round, and an undefined `cropping` is skipped so that `last`
  // survives closing.
  if (cropping && cropping !== last) {
    setLast(cropping);
  }
  return (
    <FullScreen
      key={last?.id} // remounted for each photo, because the `FullScreen` mounted last is on top, and another one may be open
      isVisible={cropping !== undefined}
      dismiss={() => cropping?.choose(null)}
      label={formatMessage({ id: 'imageCropPicker.toolbarTitle.editPhoto' })}
      color={getTheme().colors.plainBlack}
      reachesTop
    >
      {last && <Editor {...last} />}
    </FullScreen>
  );
}

function Editor({ wanted, preview, choose }: Cropping) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const [photo, setPhoto] = useState<Preview>();
  const [part, setPart] = useState<Part>();
  const [isStoring, setStoring] = useState(false);
  // The preview may arrive after the page is gone or has got another photo. The cleanup clears
  // `isShown`, so a late result is dropped instead of replacing the current state.
  useEffect(() => {
    let isShown = true;
    preview.then(
      (read) => {
        if (isShown) {
          setPhoto(read);
          setPart(middlePart(read, wanted));
        }
      },
      () => undefined, // the image picker reports the error and closes this page
    );
    return () => {
      isShown = false;
    };
  }, [preview, wanted]);

  // Does nothing until there is a part. The updater form matters, since one movement of two
  // fingers calls this twice, to move and then to zoom, and the second call must build on the
  // first.
  const change = (next: (latest: Part) => Part) => {
    setPart((latest) => latest && next(latest));
  };
  const isReady = photo !== undefined && part !== undefined && !isStoring;
  // Derived from the part: if the largest part is 3000 wide and the current one 1500, the zoom is
  // 2 and the slider says 200 %. Until the photo is there, 1 keeps the slider at its minimum.
  const zoom = photo && part ? zoomOf(part, photo) : 1;
  const textStyle = { color: colors.white, fontSize: 15 };
  return (
    <>
      <NavigationHeader
        title={formatMessage({ id: 'imageCropPicker.toolbarTitle.editPhoto' })}
        numberOfLines={1}
        leftButton={{
          text: formatMessage({ id: 'imagePicker.dialog.cancel' }),
          testID: 'crop_cancel_button',
          textStyle,
          onLeftButtonPress: () => {
            // Not tied to `isReady`, so the user can also leave while the photo is loading or
            // being stored.
            choose(null);
          },
        }}
        rightButton={{
          text: formatMessage({ id: '_common.done' }),
          testID: 'crop_done_button',
          textStyle: [textStyle, !isReady && styles.disabled],
          disabled: !isReady,
          onRightButtonPress: () => {
            if (part) {
              // Disables Done and the slider and shows the spinner, so a second press can't choose
              // again. Nothing in this component sets it back.
              setStoring(true);
              choose(part);
            }
          },
        }}
      />
      <View style={styles.page}>{photo && part && <CropArea photo={photo} part={part} onChange={change} />}</View>
      <View style={styles.foot}>
        <Text style={[styles.hint, { color: colors.white }]}>{formatMessage({ id: 'imageCropPicker.hint' })}</Text>
        <Slider
          label={formatMessage({ id: 'imageCropPicker.zoom' })}
          value={zoom}
          valueText={`${Math.round(zoom * 100)} %`}
          minimum={1}
          maximum={MAX_ZOOM}
          step={0.1}
          disabled={!isReady}
          onChange={(wantedZoom) => {
            if (photo) {
              // Without a focus point, `zoomedPart` zooms around the centre of the part.
              change((latest) => zoomedPart(latest, photo, wantedZoom));
            }
          }}
          testID="crop_zoom"
        />
      </View>
      {!isReady && (
        <View style={[StyleSheet.absoluteFill, styles.wait]}>
          <Loading size="large" color={colors.white} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  page: { flex: 1 },
  foot: { paddingHorizontal: 24, paddingVertical: 16, gap: 8 },
  hint: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  wait: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
