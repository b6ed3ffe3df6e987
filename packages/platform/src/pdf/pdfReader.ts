import { getDocument, PDFWorker, TextLayer, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';

export interface OpenedPdf {
  pageCount: number;
  /** Resolves with the layers of the page, which must be stacked: its picture, its invisible text and its links. */
  drawPage(number: number, width: number, onLink: (url: string) => void): Promise<HTMLElement[]>;
  close(): void;
}

/** On a low-resolution screen, small letters are easier to read when the page is drawn larger and then scaled down. */
const pointsPerPixel = () => Math.max(2, devicePixelRatio);

async function linksOf(page: PDFPageProxy, scale: number, onLink: (url: string) => void): Promise<HTMLElement[]> {
  const notes = (await page.getAnnotations()) as { subtype: string; url?: string; rect: number[] }[];
  const viewport = page.getViewport({ scale });
  return notes.flatMap(({ subtype, url, rect }) => {
    if (subtype !== 'Link' || !url) {
      return [];
    }
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = viewport.convertToViewportRectangle(rect);
    const link = document.createElement('a');
    link.href = url;
    link.setAttribute('aria-label', url);
    link.onclick = (event) => {
      event.preventDefault();
      onLink(url);
    };
    const [left, top] = [Math.min(x1, x2), Math.min(y1, y2)];
    link.style.cssText = `position:absolute;left:${left}px;top:${top}px;width:${Math.abs(x2 - x1)}px;height:${Math.abs(y2 - y1)}px;z-index:2`;
    return [link];
  });
}

/** The invisible text that lies over the page's picture, for screen readers and for selecting and copying. */
async function textOf(page: PDFPageProxy, scale: number): Promise<HTMLElement> {
  const container = document.createElement('div');
  container.className = 'pdf-text';
  container.style.setProperty('--total-scale-factor', String(scale));
  const viewport = page.getViewport({ scale });
  await new TextLayer({ textContentSource: page.streamTextContent(), container, viewport }).render();
  return container;
}

async function pictureOf(page: PDFPageProxy, scale: number): Promise<HTMLCanvasElement> {
  const canvas = document.createElement('canvas');
  const viewport = page.getViewport({ scale: scale * pointsPerPixel() });
  canvas.width = Math.floor(viewport.width);
  canvas.height = Math.floor(viewport.height);
  canvas.style.cssText = 'display:block;width:100%';
  canvas.ariaHidden = 'true';
  await page.render({ canvas, viewport }).promise;
  return canvas;
}

/** Rejects when `data` is not a PDF. Each document is kept in its own worker, which `close` ends. */
export async function openPdf(data: Uint8Array): Promise<OpenedPdf> {
  const port = new Worker(new URL('pdfjs-dist/legacy/build/pdf.worker.mjs', window.location.href));
  const opening = getDocument({ data, worker: PDFWorker.create({ port }), isEvalSupported: false });
  const close = () => {
    void opening.destroy().finally(() => {
      port.terminate();
    });
  };
  try {
    const opened = await opening.promise;
    return {
      pageCount: opened.numPages,
      async drawPage(number, width, onLink) {
        const page = await opened.getPage(number);
        const scale = width / page.getViewport({ scale: 1 }).width;
        const layers = await Promise.all([pictureOf(page, scale), textOf(page, scale), linksOf(page, scale, onLink)]);
        return layers.flat();
      },
      close,
    };
  } catch (error) {
    close();
    throw error;
  }
}
