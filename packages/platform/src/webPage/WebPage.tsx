import { useEffect, useRef, useState } from 'react';

import { uuid4 } from '../cryptography';
import { enclose, type PageContent } from './enclosed';

export interface WebPageProps extends PageContent {
  /** What a screen reader calls it. */
  title: string;
  /** The page can be read. */
  onReady?: () => void;
  /** A link was pressed. The page itself goes nowhere. */
  onLink: (address: string) => void;
  /** The page was touched, or a key pressed in it: the app around it doesn't notice that by itself. */
  onUse?: () => void;
  /** A finger comes, or goes. */
  onTouch?: (isTouched: boolean) => void;
  /** A link to a place on the page: points from its top. */
  onPlace?: (top: number) => void;
}

/** No page is higher than this; more would only cost memory. */
const MAX_HEIGHT = 200_000;

/** A web page without access to the app, as high as its content. Whoever shows it lets it scroll. */
export function WebPage({ title, onReady, onLink, onUse, onTouch, onPlace, html, address, style, fonts }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [key] = useState(uuid4);
  const [content, setContent] = useState<string>();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    let isCurrent = true;
    void enclose({ html, address, style, fonts }, key).then((page) => {
      if (isCurrent) {
        setContent(page);
      }
    });
    return () => {
      isCurrent = false;
    };
  }, [html, address, style, fonts, key]);

  const latest = useRef({ onReady, onLink, onUse, onTouch, onPlace });
  useEffect(() => {
    latest.current = { onReady, onLink, onUse, onTouch, onPlace };
  });
  useEffect(() => {
    const hear = ({ source, data }: MessageEvent<Record<string, unknown> | null>) => {
      if (!source || source !== frame.current?.contentWindow || data?.key !== key) {
        return;
      }
      const { height: told, link, isUsed, isTouched, place } = data;
      if (typeof told === 'number' && told > 0) {
        setHeight(Math.min(told, MAX_HEIGHT));
        latest.current.onReady?.();
      }
      if (isUsed) {
        latest.current.onUse?.();
      }
      if (typeof isTouched === 'boolean') {
        latest.current.onTouch?.(isTouched);
      }
      if (typeof link === 'string') {
        latest.current.onLink(link);
      }
      if (typeof place === 'number') {
        latest.current.onPlace?.(place);
      }
    };
    addEventListener('message', hear);
    return () => {
      removeEventListener('message', hear);
      latest.current.onTouch?.(false);
    };
  }, [key]);

  return (
    content && (
      <iframe
        ref={frame}
        title={title}
        srcDoc={content}
        sandbox="allow-scripts"
        referrerPolicy="no-referrer"
        scrolling="no"
        style={{ width: '100%', height, border: 0, display: 'block', flexShrink: 0 }}
      />
    )
  );
}
