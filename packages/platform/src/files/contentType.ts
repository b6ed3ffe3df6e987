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

/** Players and vector pictures need to be told what they get. */
export const contentType = (path: string) => types[path.slice(path.lastIndexOf('.') + 1).toLowerCase()] ?? '';
