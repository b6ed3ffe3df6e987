import { GERMAN_FAQ_URL } from '@kelvo/app-config/constants';

/** Addresses of our own, which forward to the pages in the stores. */
const storesOf = (edition: string) => ({
  ios: `${GERMAN_FAQ_URL}/get-the-app/${edition}-ios`,
  android: `${GERMAN_FAQ_URL}/get-the-app/${edition}-android`,
});

/** Region, edition, phone. */
export const appLinks = { eu: { ibs: storesOf('eu-ibs'), hb: storesOf('eu-hb') }, us: { ibs: storesOf('us-ibs') } } as const;
