import { germanMessages } from '@kelvo/translations';
import { type ReactNode } from 'react';
import { IntlProvider } from 'react-intl';

export const InGerman = ({ children }: { children?: ReactNode }) => (
  <IntlProvider locale="de" messages={germanMessages}>
    {children}
  </IntlProvider>
);
