/** The company behind the app, for the legal texts, the imprint and a few messages. */
export const maker = {
  name: 'Kelvo GmbH',
  street: 'Musterstraße 12',
  city: '10115 Berlin',
  representatives: 'Anna Beispiel, Jonas Muster',
  registerCourt: 'Amtsgericht Charlottenburg (Berlin)',
  registerNumber: 'HRB 000000 B',
  vatId: 'DE000000000',
  phone: '+49 30 23125 000',
  website: 'https://kelvo.example',
  contactEmail: 'kontakt@kelvo.example',
  supportEmail: 'support@kelvo.example',
  privacyEmail: 'datenschutz@kelvo.example',
};
