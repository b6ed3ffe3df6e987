const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  svg: 'image/svg+xml',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  mp4: 'video/mp4',
  pdf: 'application/pdf',
  json: 'application/json',
};

/** The MIME type of a file, empty when unknown. Media players and SVG pictures don't work without it. */
export const contentType = (path: string) => types[path.slice(path.lastIndexOf('.') + 1).toLowerCase()] ?? '';
