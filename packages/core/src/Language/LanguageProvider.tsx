import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AppLocale } from '@kelvo/app-config/locale';
import { type Messages } from '@kelvo/translations';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { RawIntlProvider, type IntlShape } from 'react-intl';
import { Platform } from 'react-native';

import { german, loadEnglish } from './catalogs';
import { setDateLocale } from './dates';
import { createFormatter } from './formatter';
import { getDeviceLocale } from './languageRule';

interface LanguageProviderProps {
  children?: ReactNode;
  /** When it changes, the language is chosen anew. */
  isAuthenticated?: boolean;
  onLocale?: (locale: AppLocale) => void;
}

/** Shows nothing until the language is chosen. Changing it takes a restart: much has been read in the old one by then. */
export function LanguageProvider({ children, isAuthenticated, onLocale }: LanguageProviderProps) {
  const [spoken, setSpoken] = useState<{ locale: AppLocale; intl: IntlShape }>();

  useEffect(() => {
    let isWanted = true;
    const speak = (locale: AppLocale, messages: Messages) => {
      if (isWanted) {
        setDateLocale(locale);
        setSpoken({ locale, intl: createFormatter(locale, messages) });
      }
    };
    if (getDeviceLocale() === 'en') {
      loadEnglish().then(
        (messages) => speak('en', messages),
        (error: unknown) => {
          SentryUtil.captureException(error, { extra: { step: 'loadEnglish' } });
          speak('de', german);
        },
      );
    } else {
      speak('de', german);
    }
    return () => {
      isWanted = false;
    };
  }, [isAuthenticated]);

  const locale = spoken?.locale;
  const report = useEffectEvent((chosen: AppLocale) => onLocale?.(chosen));
  useEffect(() => {
    if (locale) {
      if (Platform.OS === 'web') {
        document.documentElement.lang = locale; // screen readers choose their voice by it
      }
      report(locale);
    }
  }, [locale]);

  return spoken && <RawIntlProvider value={spoken.intl}>{children}</RawIntlProvider>;
}
