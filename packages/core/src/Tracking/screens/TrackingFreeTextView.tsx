import { type TrackingCategory, trackingTypesFrom } from '@kelvo/database';

import { EditorPage } from '../components/EditorPage';
import { TrackingFreeTextComponent } from '../components/TrackingFreeTextComponent';

export function TrackingFreeTextView({ trackingCategoryType }: { trackingCategoryType: TrackingCategory }) {
  return (
    <EditorPage category={trackingCategoryType}>
      {trackingTypesFrom(trackingCategoryType).map((type) => (
        <TrackingFreeTextComponent key={type} trackingType={type} />
      ))}
    </EditorPage>
  );
}
