import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { files } from '../files';
import { type OpenedPdf } from './pdfReader';

export interface PdfViewProps {
  /** The path of the document on the device. */
  path: string;
  /** The name that a screen reader announces. */
  label: string;
  /** 1 shows the whole width of a page. */
  zoom?: number;
  onReady?: () => void;
  onLink: (url: string) => void;
  onError: (error: unknown) => void;
}

/** Styles the invisible text of a page. The PDF library gives the size, rotation and width of each piece of text only as variables. */
const textStyle = `.pdf-text{position:absolute;inset:0;overflow:clip;line-height:1;text-align:initial;transform-origin:0 0;
--min-font-size-inv:calc(1/var(--min-font-size,1));--text-scale-factor:calc(var(--total-scale-factor)*var(--min-font-size,1))}
.pdf-text :is(span,br){position:absolute;color:transparent;white-space:pre;transform-origin:0 0}
.pdf-text .markedContent{display:contents}
.pdf-text span:not(.markedContent){font-size:calc(var(--text-scale-factor)*var(--font-height,0));
transform:rotate(var(--rotate,0deg)) scaleX(var(--scale-x,1)) scale(var(--min-font-size-inv))}`;

/** Makes the view focusable: it must scroll by keyboard, even when it contains no link. */
const byKeyboard: object = { tabIndex: 0 };

/** Shows the pages of a PDF document, one below the other. */
export function PdfView({ path, label, zoom = 1, onReady, onLink, onError }: PdfViewProps) {
  const [pdf, setPdf] = useState<OpenedPdf>();
  const [width, setWidth] = useState(0);
  const scroller = useRef<HTMLDivElement>(null);
  const latest = useRef({ onReady, onLink, onError });
  useEffect(() => {
    latest.current = { onReady, onLink, onError };
  });

  useEffect(() => {
    let opened: OpenedPdf | undefined;
    let isClosed = false;
    const open = async () => {
      // Loaded on demand: the PDF library is large, and few users ever need it.
      const { openPdf } = await import('./pdfReader');
      opened = await openPdf(await files.readBytes(path));
      if (isClosed) {
        opened.close();
      } else {
        setPdf(opened);
      }
    };
    open().catch((error: unknown) => {
      if (!isClosed) {
        latest.current.onError(error);
      }
    });
    return () => {
      isClosed = true;
      opened?.close();
      setPdf(undefined);
    };
  }, [path]);

  useLayoutEffect(() => {
    const view = scroller.current;
    if (!view) {
      return undefined;
    }
    const measure = new ResizeObserver(() => {
      setWidth(view.clientWidth);
    });
    measure.observe(view);
    return () => {
      measure.disconnect();
    };
  }, []);

  useEffect(() => {
    const view = scroller.current;
    if (!pdf || !view || width === 0) {
      return undefined;
    }
    let isOutdated = false;
    const draw = async () => {
      for (const [index, page] of [...view.querySelectorAll<HTMLElement>('[data-page]')].entries()) {
        const layers = await pdf.drawPage(index + 1, width * zoom, (url) => {
          latest.current.onLink(url);
        });
        if (isOutdated) {
          return;
        }
        page.replaceChildren(...layers);
        if (index === 0) {
          latest.current.onReady?.();
        }
      }
    };
    draw().catch((error: unknown) => {
      if (!isOutdated) {
        latest.current.onError(error);
      }
    });
    return () => {
      isOutdated = true;
    };
  }, [pdf, width, zoom]);

  // After a change of `zoom`, the same part of the document stays at the top.
  const lastZoom = useRef(zoom);
  useLayoutEffect(() => {
    if (scroller.current) {
      scroller.current.scrollTop *= zoom / lastZoom.current;
      lastZoom.current = zoom;
    }
  }, [zoom]);

  return (
    <div ref={scroller} {...byKeyboard} role="region" aria-label={label} style={{ width: '100%', height: '100%', overflow: 'auto' }}>
      <style>{textStyle}</style>
      {Array.from({ length: pdf?.pageCount ?? 0 }, (_, index) => (
        <div key={index} data-page={index + 1} style={{ position: 'relative', width: `${zoom * 100}%`, marginBottom: 8 }} />
      ))}
    </div>
  );
}
