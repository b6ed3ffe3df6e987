/*
 * Shows one food as a page: a cover picture, a card that overlaps it and a back button that floats
 * above both. The food and its rating come in as stored records, while the Redux store says
 * whether the food is a favourite and whether the user may edit it. Users who may edit get a
 * dropdown, whose choice is written to the local database; others get a plain label with the
 * serving size. No copy of the label is kept here, so the page shows what `rating` holds when it
 * renders.
 */
import { FoodTagSchema, localDatabase, type Stored } from '@kelvo/database';
import { windowSize } from '@kelvo/platform/window';
import { CoverScrollView, MAX_HEADER_HEIGHT } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../../Account';
import { type WithFoodItems } from '../../../FoodDatabase';
import { useIntl } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { useInsets } from '../../../UI/layouts';
import { useDatabaseWrite } from '../../../UI/saving';
import { Text } from '../../../UI/text';
import { isFoodItemInFavoritesSelector } from '../../articlesSelectors';
import { FoodItemCategories, type FoodItemCategory } from '../../articleTypes';
import { FavoriteButton } from './FavoriteButton';
import { FoodItemLabel } from './FoodItemLabel';
import { LabelDropdown } from './LabelDropdown';
import { ToleranceRow } from './ToleranceRow';

/**
 * The dropdown lists the categories in this order. GOOD is left out when the rating says that the
 * food cannot be good.
 */
const { GOOD, RISKY, BAD } = FoodItemCategories;
/** By how much the page overlaps its cover picture. */
const OVERLAP = 48;

interface FoodDetailProps {
  food: Stored<'FoodItemSchema'>;
  /** What the food list says about the food. */
  rating: Stored<'ArticleFoodListItem'>;
  goBack: () => void;
}

export function FoodDetail({ food, rating, goBack }: FoodDetailProps) {
  const { formatMessage, locale } = useIntl();
  const { colors, fonts } = getTheme();
  // Added to the offset of the back button to keep it below the status bar: an inset of 44 puts it
  // at 60.
  const { top } = useInsets();
  const write = useDatabaseWrite();
  // Chooses between the dropdown and the plain label. The disclaimer also depends on it, because
  // it explains an option that only the dropdown would offer.
  const canEdit = useSelector(({ foodItems }: WithFoodItems) => foodItems.canEditFoodItems);
  const isFavorite = useSelector((state: WithAccountInfo) => isFoodItemInFavoritesSelector(state, food.id));
  const name = food.name ?? '';
  // Tags that fail `hasName` are dropped before sorting, so that no empty pills appear. Comparing
  // with the app's locale puts accented letters where readers of that language expect them. Both
  // steps return new arrays, so the stored list keeps its order.
  const tags = food.tags.filter(FoodTagSchema.hasName).toSorted((a, b) => (a.name ?? '').localeCompare(b.name ?? '', locale));
  // Shared by the name of the food group and the heading above the description. It is built while
  // rendering because it depends on the theme.
  const heading = [styles.heading, { color: colors.primary, fontFamily: fonts.semibold }];

  // With `'all'`, Realm updates the object that has this primary key and leaves the properties
  // that aren't listed as they are. The serving size therefore survives a change of label.
  const setLabel = (label: FoodItemCategory) => {
    write(() => localDatabase.create('ArticleFoodListItem', { realmId: rating.realmId, label }, 'all'));
  };
  // The back button comes after the scroll view and not inside it, so it stays in place while the
  // page scrolls and is drawn on top of the cover.
  return (
    <View style={styles.page}>
      <CoverScrollView
        image={food.image ? { uri: food.image } : undefined}
        imageStyle={{ backgroundColor: colors.ice }}
        style={styles.page}
      >
        <View style={[styles.card, { backgroundColor: colors.white }]}>
          <Text type="small" style={heading}>
            {food.group?.name}
          </Text>
          <View style={styles.title}>
            <Text type="header3" role="heading" aria-level={1} style={styles.name}>
              {name}
            </Text>
            <FavoriteButton id={food.id} name={name} isFavorite={isFavorite} />
          </View>
          <ToleranceRow food={food}>
            {canEdit ? (
              <LabelDropdown
                value={rating.label as FoodItemCategory | ''}
                options={rating.cannotBeGood ? [RISKY, BAD] : [GOOD, RISKY, BAD]}
                onChange={setLabel}
              />
            ) : (
              <FoodItemLabel label={rating.label} servingSize={rating.servingSize} servingSizeUnit={rating.servingSizeUnit} />
            )}
          </ToleranceRow>
          <View style={styles.tags}>
            {tags.map((tag) => (
              <FoodItemTag key={tag.id} text={tag.name ?? ''} />
            ))}
          </View>
          {canEdit && rating.cannotBeGood && <Text type="small">{formatMessage({ id: 'articles.foodList.cannotBeGoodDisclaimer' })}</Text>}
          {food.description ? (
            <>
              <Text type="small" style={heading}>
                {formatMessage({ id: 'articles.foodList.about' })}
              </Text>
              <Text>{food.description}</Text>
            </>
          ) : null}
        </View>
      </CoverScrollView>
      <Button
        testID="foodDetail_backButton"
        accessibilityLabel={formatMessage({ id: '_common.goBack' })}
        onPress={goBack}
        style={[styles.back, { top: top + 16, backgroundColor: colors.white }]}
      >
        <Icon name="back" color={colors.black} />
      </Button>
    </View>
  );
}

/** A pill around the name of a tag. */
function FoodItemTag({ text }: { text: string }) {
  const { mediumGrey, dusk } = getTheme().colors;
  return (
    <View style={[styles.tag, { borderColor: mediumGrey }]}>
      <Text type="small" numberOfLines={2} maxFontSizeMultiplier={1} style={{ color: dusk }}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The card starts `OVERLAP` above the end of the cover and is made taller by the same amount, so
 * that it still reaches the bottom of the window when it has little content. With a window of 800
 * and a cover of 300, it starts at 252 and is at least 548 tall, which ends at 800. The window is
 * measured once, when the module loads. The title's margin of -12 reduces the card's gap of 16
 * around it to 4.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  card: {
    marginTop: -OVERLAP,
    minHeight: windowSize().height - MAX_HEADER_HEIGHT + OVERLAP,
    padding: 24,
    gap: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  heading: { textTransform: 'uppercase' },
  title: { flexDirection: 'row', alignItems: 'center', marginVertical: -12 },
  name: { flex: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: { borderWidth: 1, borderRadius: 16, paddingHorizontal: 12, paddingVertical: 4 },
  back: { position: 'absolute', left: 16, width: 40, height: 40, borderRadius: 20, boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)' },
});
