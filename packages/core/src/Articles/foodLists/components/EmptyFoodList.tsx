import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { getFavoriteFoodItemsIds, type WithAccountInfo } from '../../../Account';
import { NoResults } from '../../../Images/Recipe';
import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';

/** Mentions the filters only when the filters or the search may be the reason, not when the user has no favourites yet. */
export function EmptyFoodList({ isOfFavorites }: { isOfFavorites: boolean }) {
  const formatMessage = useFormatMessage();
  const hasFavorites = useSelector((state: WithAccountInfo) => getFavoriteFoodItemsIds(state).length > 0);
  const id = isOfFavorites && !hasFavorites ? 'articles.foodList.noFavorites' : 'articles.foodlist.search.noresult';
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <NoResults style={styles.picture} />
      <Text style={styles.title}>{formatMessage({ id })}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', padding: 24, gap: 16 },
  picture: { maxWidth: '100%' },
  title: { textAlign: 'center' },
});
