import { Hono } from 'hono';
import { serveStatic } from '@hono/node-server/serve-static';
import path from 'node:path';

/** Pictures, recordings, videos and documents, a folder for each: what `scripts/pictures` and `scripts/media` have made. */
export const mediaFolder = path.resolve(import.meta.dirname, '../../media');

const SERVICE = '/media/cloudinary';

/**
 * The address of a file such as "articles/sleep-well.jpg". The app knows the media service by its name in the address, and
 * asks for a picture in another size by a step behind "/image/upload/".
 */
export const mediaAddress = (origin: string, file: string) =>
  `${origin}/api${SERVICE}/${file.endsWith('.jpg') ? 'image' : 'raw'}/upload/${file}`;

/** "w_750,c_scale/": every size gets the same file. Our own folders have no underscore. */
const UP_TO_THE_FILE = /^.*?\/upload\/(?:[^/_]*_[^/]*\/)?/;

export function routes(): Hono {
  const app = new Hono();
  // An <img> or <audio> sends no token, and these files are no secret.
  app.get(
    `${SERVICE}/*`,
    serveStatic({
      root: mediaFolder,
      rewriteRequestPath: (address) => address.replace(UP_TO_THE_FILE, '/'),
      onFound: (_file, c) => {
        c.header('Cache-Control', 'public, max-age=86400');
      },
    }),
  );
  return app;
}
