import { encryptFile } from '@kelvo/database/files';
import { documents, files } from '@kelvo/platform/files';
import { render, screen, waitFor } from '@testing-library/react';
import { type ReactElement } from 'react';
import { Text } from 'react-native';

import { InGerman } from '../testing';
import { EncryptedImage } from './EncryptedImage';

const photo = `${documents}/photo.jpg`;
const shown = new Map<string, Blob>();
let made = 0;
Object.assign(URL, {
  createObjectURL: (blob: Blob) => {
    made += 1;
    shown.set(`blob:${made}`, blob);
    return `blob:${made}`;
  },
  revokeObjectURL: (url: string) => shown.delete(url),
});

beforeAll(async () => {
  await files.write(photo, 'a photo');
  await encryptFile(photo, `${photo}.encrypted`);
});

const inApp = (content: ReactElement) => <InGerman>{content}</InGerman>;
const sources = () => [...document.querySelectorAll('img')].map(({ src }) => src);

test.each([`file://${photo}.encrypted`, photo])('shows %s and releases its object URL when it unmounts', async (path) => {
  const { unmount } = render(inApp(<EncryptedImage encryptedPath={path} />));
  await waitFor(() => expect(sources()).toEqual([`blob:${made}`]));
  const [picture] = shown.values();
  expect(picture?.type).toBe('image/jpeg');
  expect(picture?.size).toBe('a photo'.length);
  unmount();
  expect(shown.size).toBe(0);
});

test('discards a photo that finishes loading after another picture was requested', async () => {
  const madeBefore = made;
  const view = render(inApp(<EncryptedImage encryptedPath={`${photo}.encrypted`} />));
  view.rerender(inApp(<EncryptedImage encryptedPath="https://pictures.example/soup.jpg" />));
  await waitFor(() => expect(made).toBe(madeBefore + 1));
  expect(sources()).toEqual(['https://pictures.example/soup.jpg']);
  expect(shown.size).toBe(0);
});

test('opens a photo again when it returns, instead of using its released object URL', async () => {
  const draw = (path: string) => inApp(<EncryptedImage encryptedPath={path} />);
  const view = render(draw(photo));
  await waitFor(() => expect(sources()).toHaveLength(1));
  view.rerender(draw('https://pictures.example/soup.jpg'));
  view.rerender(draw(photo));
  expect(sources().filter((source) => !shown.has(source))).toEqual([]);
  await waitFor(() => expect(sources()).toEqual([`blob:${made}`]));
});

test('reports a missing photo, and shows an error text, the fallback picture or nothing', async () => {
  const onError = jest.fn();
  const missing = `${documents}/gone.jpg.encrypted`;
  const view = render(inApp(<EncryptedImage encryptedPath={missing} onError={onError} />));
  expect(await screen.findByText('Bild konnte nicht geladen werden')).toBeTruthy();
  expect(onError).toHaveBeenCalledWith(new Error('Image file does not exist'));
  view.rerender(inApp(<EncryptedImage encryptedPath={missing} fallbackSource="https://pictures.example/plate.png" />));
  expect(sources()).toEqual(['https://pictures.example/plate.png']);
  view.rerender(
    inApp(
      <EncryptedImage encryptedPath={missing} showError={false}>
        <Text>Suppe</Text>
      </EncryptedImage>,
    ),
  );
  expect(document.body.textContent).toBe('');
});
