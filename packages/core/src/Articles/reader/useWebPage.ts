import { getCurrentAppLocale } from '@kelvo/app-config/locale';
import { openLink } from '@kelvo/platform/links';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { getAuthHeader, useUpgradeToken } from '../../Account';
import { getAccessToken, isApiUrl, useAccessToken } from '../../Api';

interface Page {
  html: string;
  address: string;
}

const RETRY_MS = 3000;
/** After this time a request is aborted: on a bad connection a response may get lost without an error. */
const ANSWER_MS = 30_000;

/** Whether the response is a file that can't be shown as a page, such as a picture. */
const isOther = (answer: Response) => !/^(text\/|application\/(xhtml|json))|^$/.test(answer.headers.get('Content-Type') ?? '');

/**
 * Loads a page that only a signed-in user may read, and the pages that it links to. The page is loaded again with each new access token,
 * and a failed request is retried until it succeeds. The last page stays until the next one has been loaded.
 */
export function useWebPage(start: string) {
  const [address, goTo] = useState(start);
  const token = useAccessToken();
  const credentials = useSelector(getAuthHeader);
  const { tryUpgradeTokenOnce } = useUpgradeToken();
  const [page, setPage] = useState<Page>();
  const [hasFailed, setFailed] = useState(false);
  const [tries, setTries] = useState(0);
  useEffect(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const headers: Record<string, string> = { 'Accept-Language': getCurrentAppLocale() };
    if (isApiUrl(address)) {
      Object.assign(headers, token ? { 'Access-Token': token } : { Authorization: credentials ?? '' });
    }
    const load = async (asking: AbortSignal) => {
      const answer = await fetch(address, { headers, signal: asking, cache: 'no-store', credentials: 'omit' });
      if (answer.ok && isOther(answer)) {
        await openLink(address);
        goTo(start);
        return;
      }
      const html = await answer.text();
      if (signal.aborted) {
        return;
      }
      if (answer.status === 401) {
        await tryUpgradeTokenOnce();
        if (getAccessToken() !== token) {
          return; // the new token runs this effect again
        }
      }
      if (!answer.ok) {
        throw new Error(`The page did not come (${answer.status})`); // the response is an error page, not a chapter
      }
      if (!signal.aborted) {
        setFailed(false);
        setPage((last) => (last?.html === html && last.address === address ? last : { html, address }));
      }
    };
    const keepLoading = () => {
      const asking = new AbortController(); // older iPhones don't support `AbortSignal.any`
      const giveUp = () => asking.abort();
      setTimeout(giveUp, ANSWER_MS);
      signal.addEventListener('abort', giveUp);
      load(asking.signal).catch(() => {
        if (!signal.aborted) {
          setFailed(true);
          retry = setTimeout(keepLoading, RETRY_MS);
        }
      });
    };
    keepLoading();
    return () => {
      leaving.abort();
      clearTimeout(retry);
    };
  }, [start, address, token, credentials, tryUpgradeTokenOnce, tries]);
  const tryAgain = () => {
    setFailed(false);
    setTries(tries + 1);
  };
  return { page, goTo, hasFailed, tryAgain };
}
