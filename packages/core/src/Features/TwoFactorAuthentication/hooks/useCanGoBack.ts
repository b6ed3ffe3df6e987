import { useNavigationState, useRoute } from '@react-navigation/native';

/** False on the first screen of the sign-in area, where a back arrow would lead nowhere. */
export function useCanGoBack(): boolean {
  const { key } = useRoute();
  return useNavigationState(({ routes }) => routes[0]?.key !== key);
}
