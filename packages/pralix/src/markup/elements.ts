import { type ImageSourcePropType } from 'react-native';

import { findTags, VALUE, type TagPattern } from './findTags';

export enum ColorTextFormatting {
  BOLD,
  ITALIC,
  UNDERLINE,
  STRIKETHROUGH,
  LINK,
  NEW_LINE,
  IMAGE,
  LINKED_IMAGE,
  CENTERED,
  LEFT,
  RIGHT,
  SMALL,
  XSMALL,
  SUBSCRIPT,
  SUPERSCRIPT,
}

/** A piece of text, or a picture, with at most one format. */
export interface ColorTextElement {
  value: string;
  color?: string;
  formatting?: ColorTextFormatting;
  url?: string;
  title?: string;
  pressEvent?: () => void;
  width?: number;
  height?: number;
  resizeMode?: string;
  imageSource?: ImageSourcePropType;
}

/** Applies one kind of tag to all elements of a text. */
export type Pass = (elements: ColorTextElement[]) => ColorTextElement[];

const { BOLD, ITALIC, UNDERLINE, STRIKETHROUGH, NEW_LINE, LINKED_IMAGE } = ColorTextFormatting;
const isShown = ({ value, formatting }: ColorTextElement) => value !== '' || formatting === NEW_LINE || formatting === LINKED_IMAGE;

export function getStructuredColor(text: string): ColorTextElement[] {
  const elements: ColorTextElement[] = [];
  let end = 0;
  for (const tag of findTags(text, ['[color=', VALUE, ']', VALUE, '[/color]'])) {
    const [color, value = ''] = tag.values;
    elements.push({ value: text.slice(end, tag.start) }, { value, color });
    end = tag.end;
  }
  return [...elements, { value: text.slice(end) }].filter(isShown);
}

/**
 * Splits the elements at the tags of one kind. The text inside a tag and the text before it lose the format that the element had; only
 * the text after the last tag keeps it. Existing texts rely on this.
 */
export function getFormatted(
  elements: ColorTextElement[],
  pattern: TagPattern,
  formatting: ColorTextFormatting,
  setCustomProperties?: (values: (string | undefined)[], index: number) => Partial<ColorTextElement>,
): ColorTextElement[] {
  let index = 0;
  return elements.flatMap((element) => {
    const tags = element.formatting === NEW_LINE ? [] : findTags(element.value, pattern);
    const pieces: ColorTextElement[] = [];
    let end = 0;
    for (const tag of tags) {
      pieces.push(
        { value: element.value.slice(end, tag.start) },
        { value: tag.values.at(-1) ?? '', formatting, ...setCustomProperties?.(tag.values, index++) },
      );
      end = tag.end;
    }
    return tags.length > 0 ? [...pieces, { ...element, value: element.value.slice(end) }].filter(isShown) : [element];
  });
}

/** For a tag that is closed by the same tag with a slash, such as `[b]…[/b]`. */
export const pairOf =
  (name: string, formatting: ColorTextFormatting): Pass =>
  (elements) =>
    getFormatted(elements, [`[${name}]`, VALUE, `[/${name}]`], formatting);

export const getStructuredBold = pairOf('b', BOLD);
export const getStructuredItalic = pairOf('i', ITALIC);
export const getStructuredUnderline = pairOf('u', UNDERLINE);
export const getStructuredStrikethrough = pairOf('s', STRIKETHROUGH);
export const getStructuredNewLine: Pass = (elements) => getFormatted(elements, ['[br]'], NEW_LINE);

/** Parses the width or height of a picture. Returns `undefined` if the text isn't a number. */
export function toPoints(text: string | undefined): number | undefined {
  const points = text?.trim() ? Number(text) : Number.NaN;
  return Number.isFinite(points) ? points : undefined;
}
