/*
 * Shows the picture of a recipe at a fixed share of the screen height, with a blurred preview over
 * it while the placeholder hook asks for one. The image reports the end of loading and errors to
 * the hook, which returns the opacity of the preview and whether to render it.
 */
import { getTheme, SCREEN_HEIGHT } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type V2Recipe } from '../../../../Api';
import { CachedImage } from '../../../../UI/pictures';
import { useImagePlaceholder } from '../../hooks/useImagePlaceholder';
import { BlurhashPreview } from '../BlurhashPreview';

/** The height of the picture at the top of a page. The page's sheet overlaps its lower edge. */
export const PICTURE_HEIGHT = SCREEN_HEIGHT * 0.3;

interface BlurhashImageProps {
  uri?: string | null;
  blurhash?: string | null;
  height: number;
}

/**
 * The preview comes after the image and so lies over it. Without a blurhash, only the skeleton
 * colour shows behind the image.
 */
function BlurhashImage({ uri, blurhash, height }: BlurhashImageProps) {
  const { onImageLoadEnd, onImageLoadError, placeholderOpacity, renderPlaceholder } = useImagePlaceholder(blurhash);
  return (
    <View style={{ height, backgroundColor: getTheme().colors.skeleton }}>
      <CachedImage uri={uri ?? ''} contentFit="cover" style={styles.picture} onLoadEnd={onImageLoadEnd} onError={onImageLoadError} />
      {renderPlaceholder && blurhash && <BlurhashPreview blurhash={blurhash} opacity={placeholderOpacity} />}
    </View>
  );
}

export const RecipeImage = ({ recipe: { image, imageBlurhash } }: { recipe: Pick<V2Recipe, 'image' | 'imageBlurhash'> }) => (
  <BlurhashImage uri={image} blurhash={imageBlurhash} height={PICTURE_HEIGHT} />
);

const styles = StyleSheet.create({ picture: { flex: 1 } });
