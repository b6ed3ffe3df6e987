import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Loading } from '../../UI/loading';
import { getStoolDataIsFetching } from '../dashboardSelectors';
import { InsightCard, type InsightCardProps } from './InsightCard';

/** Shows a loading sign until the server has answered: the empty state would ask for entries that the user may have made already. */
export function StoolCard({ children, ...card }: InsightCardProps) {
  const isFetching = useSelector(getStoolDataIsFetching);
  return (
    <InsightCard {...card}>{isFetching ? <Loading color={getTheme().colors.primary} style={styles.loading} /> : children}</InsightCard>
  );
}

const styles = StyleSheet.create({ loading: { height: 100 } });
