import { GERMAN_FAQ_URL } from '@kelvo/app-config/constants';

/** Addresses on our own site, which redirect to the app stores. */
const storesOf = (edition: string) => ({
  ios: `${GERMAN_FAQ_URL}/get-the-app/${edition}-ios`,
  android: `${GERMAN_FAQ_URL}/get-the-app/${edition}-android`,
});

/** By region, edition and platform. */
export const appLinks = { eu: { ibs: storesOf('eu-ibs'), hb: storesOf('eu-hb') }, us: { ibs: storesOf('us-ibs') } } as const;
