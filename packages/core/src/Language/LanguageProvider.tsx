/*
 * Chooses the language of the app, keeps its formatter in state and hands it to React Intl's
 * context. German is ready for the first render, whereas English arrives through a promise.
 * `speak` sets the date language in the same step in which it makes the formatter, so that
 * messages and dates agree. Once a language is there, a second effect passes it to the web page
 * and to the caller.
 */
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AppLocale } from '@kelvo/app-config/locale';
import { type Messages } from '@kelvo/translations';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { RawIntlProvider, type IntlShape } from 'react-intl';
import { Platform } from 'react-native';

import { german, loadEnglish } from './catalogs';
import { setDateLocale } from './dates';
import { createFormatter, type Formatter } from './formatter';
import { getDeviceLocale } from './languageRule';

interface LanguageProviderProps {
  children?: ReactNode;
  /** The language is chosen again whenever this changes. */
  isAuthenticated?: boolean;
  onLocale?: (locale: AppLocale) => void;
}

interface Language {
  locale: AppLocale;
  intl: Formatter;
}

function speak(locale: AppLocale, messages: Messages): Language {
  setDateLocale(locale);
  return { locale, intl: createFormatter(locale, messages) };
}

/** Renders nothing until the language has loaded. A change of the language needs a restart: much has been loaded in the old one by then. */
export function LanguageProvider({ children, isAuthenticated, onLocale }: LanguageProviderProps) {
  const [spoken, setSpoken] = useState(() => (getDeviceLocale() === 'de' ? speak('de', german) : undefined));

  useEffect(() => {
    // A load may end after `isAuthenticated` has changed or the provider is gone. The cleanup
    // clears this flag, so the late result is dropped.
    let isWanted = true;
    const change = (wanted: AppLocale, messages: Messages) => {
      if (isWanted) {
        // Returning the present object for the same language keeps the formatter, so the texts
        // below aren't rendered again for nothing.
        setSpoken((present) => (present?.locale === wanted ? present : speak(wanted, messages)));
      }
    };
    if (getDeviceLocale() === 'en') {
      loadEnglish().then(
        (messages) => change('en', messages),
        (error: unknown) => {
          SentryUtil.captureException(error, { extra: { step: 'loadEnglish' } });
          // German is already in memory, so a failed load still leads to visible screens.
          change('de', german);
        },
      );
    } else {
      change('de', german);
    }
    return () => {
      isWanted = false;
    };
  }, [isAuthenticated]);

  const locale = spoken?.locale;
  // An effect event sees the latest `onLocale` without being a dependency: a new callback alone
  // causes no second report.
  const report = useEffectEvent((chosen: AppLocale) => onLocale?.(chosen));
  useEffect(() => {
    if (locale) {
      if (Platform.OS === 'web') {
        document.documentElement.lang = locale; // screen readers choose their voice by it
      }
      report(locale);
    }
  }, [locale]);

  return spoken && <RawIntlProvider value={spoken.intl as IntlShape}>{children}</RawIntlProvider>;
}
