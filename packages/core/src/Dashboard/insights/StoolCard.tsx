import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Loading } from '../../UI/loading';
import { getStoolDataIsFetching } from '../dashboardSelectors';
import { InsightCard, type InsightCardProps } from './InsightCard';

/** Until the server has answered, nobody knows whether there are entries: to ask for some would be wrong. */
export function StoolCard({ children, ...card }: InsightCardProps) {
  const isFetching = useSelector(getStoolDataIsFetching);
  return (
    <InsightCard {...card}>{isFetching ? <Loading color={getTheme().colors.primary} style={styles.loading} /> : children}</InsightCard>
  );
}

const styles = StyleSheet.create({ loading: { height: 100 } });
