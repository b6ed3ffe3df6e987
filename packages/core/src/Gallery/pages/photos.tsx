/*
 * Offers one button per target shape and keeps only the latest result in state. The chosen width
 * and height go to the picker and are then stored with the path, so the preview can take its
 * proportions from them.
 */
import { pickImage } from '@kelvo/platform/imagePicker';
import { useState, type ComponentType } from 'react';
import { View } from 'react-native';

import { TemplateButton } from '../../UI/buttons';
import { CachedImage } from '../../UI/pictures';

/**
 * The keys become part of the test IDs, such as gallery_photo_wide. The numbers fit the titles:
 * 1200 / 675 is 16 / 9, and 240 by 240 is square.
 */
const shapes = {
  wide: { title: 'Mahlzeit, 16:9', width: 1200, height: 675 },
  square: { title: 'Profil, quadratisch', width: 240, height: 240 },
};

/** Lets the user pick and crop a photo, then shows the result. */
function Photos() {
  const [picture, setPicture] = useState<{ path: string; width: number; height: number }>();
  return (
    <View style={{ gap: 16 }}>
      {Object.entries(shapes).map(([name, { title, width, height }]) => (
        <TemplateButton
          key={name}
          title={title}
          testID={`gallery_photo_${name}`}
          onPress={() => {
            void pickImage({ source: 'library', quality: 0.9, width, height }).then((path) => {
              // The picker's path gets the file scheme put in front to form a URI. If no path
              // comes back, the state is cleared and an earlier photo disappears too.
              setPicture(path ? { path: `file://${path}`, width, height } : undefined);
            });
          }}
        />
      ))}
      {picture && (
        <CachedImage uri={picture.path} testID="gallery_photo" style={{ width: '100%', aspectRatio: picture.width / picture.height }} />
      )}
    </View>
  );
}

export const photoPages: Record<string, ComponentType> = { photos: Photos };
