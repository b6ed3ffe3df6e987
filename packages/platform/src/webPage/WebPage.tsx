import { useEffect, useRef, useState } from 'react';

import { uuid4 } from '../cryptography';
import { enclose, type PageContent } from './enclosed';

export interface WebPageProps extends PageContent {
  /** The name that a screen reader announces. */
  title: string;
  /** Called when the page can be read, and again whenever its height changes. */
  onReady?: () => void;
  /** Called when the user presses a link. The page itself doesn't follow it. */
  onLink: (address: string) => void;
  /** Called when the user touches the page or presses a key in it. The app around the page doesn't receive these events. */
  onUse?: () => void;
  /** Called with true when a finger touches the page, and with false when it is lifted. */
  onTouch?: (isTouched: boolean) => void;
  /** Called when the user presses a link to a place on the same page. `top` is its distance from the top of the page, in points. */
  onPlace?: (top: number) => void;
}

/** The greatest height that a page gets. More would only cost memory. */
const MAX_HEIGHT = 200_000;

/** Shows a web page without access to the app, as high as its content. The parent component must make it scrollable. */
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
