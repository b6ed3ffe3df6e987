/*
 * Turns a text with markup into a flat list of pieces. The colour parser makes the first list from
 * the string, then each pass takes the list of the previous one and splits the pieces in which it
 * finds its tags. There is no tree, so a piece holds only one format. The bindings reach just the
 * passes for links and linked pictures, which pick their entry by index.
 */
import {
  ColorTextFormatting,
  getFormatted,
  getStructuredBold,
  getStructuredColor,
  getStructuredItalic,
  getStructuredNewLine,
  getStructuredStrikethrough,
  getStructuredUnderline,
  pairOf,
  toPoints,
  VALUE,
  type ColorTextElement,
  type Pass,
} from '@kelvo/pralix';
import { type ImageSourcePropType } from 'react-native';

/** The handlers for the links and the sources for the pictures of a text, in the order of their tags. */
export interface MarkupBindings {
  linkEvents?: (() => void)[];
  imageSources?: ImageSourcePropType[];
}

const { BOLD, ITALIC, LINK, IMAGE, LINKED_IMAGE, CENTERED, LEFT, RIGHT, SMALL, XSMALL, SUBSCRIPT, SUPERSCRIPT } = ColorTextFormatting;

/**
 * A pattern lists its parts in order, so attributes are recognised only in the order in which they
 * are joined here.
 */
const attribute = (name: string) => [{ attribute: `${name}=` }, VALUE] as const;
const size = [...attribute('width'), ...attribute('height'), ...attribute('resizeMode')] as const;

/**
 * A missing attribute arrives as undefined and becomes an empty string. With an empty `url`, the
 * renderer falls back to `pressEvent`.
 */
const getStructuredLink =
  ({ linkEvents }: MarkupBindings): Pass =>
  (elements) =>
    getFormatted(elements, ['[link', ...attribute('url'), ...attribute('title'), ']', VALUE, '[/link]'], LINK, ([url, title], index) => ({
      url: url ?? '',
      title: title ?? '',
      pressEvent: linkEvents?.[index],
    }));

/**
 * The callback gets one entry for each `VALUE` of the pattern: first the address, then the three
 * attributes. "width=40" gives 40, while "width=wide" gives undefined.
 */
const getStructuredImage: Pass = (elements) =>
  getFormatted(elements, ['[image=', VALUE, ...size, '/]'], IMAGE, ([value = '', width, height, resizeMode]) => ({
    value,
    width: toPoints(width),
    height: toPoints(height),
    resizeMode,
  }));

/**
 * The picture itself comes from `imageSources`, so `value` holds only the width as written, or an
 * empty string: "[linkedImage height=20/]" gives "" and a height of 20.
 */
const getStructuredLinkedImage =
  ({ imageSources }: MarkupBindings): Pass =>
  (elements) =>
    getFormatted(elements, ['[linkedImage', ...size, '/]'], LINKED_IMAGE, ([width, height, resizeMode], index) => ({
      value: width ?? '',
      width: toPoints(width),
      height: toPoints(height),
      resizeMode,
      imageSource: imageSources?.[index],
    }));

/**
 * Must run before the pass for single stars, which would take the two stars of "**modus**" for an
 * empty italic text.
 */
const getStucturedMarkdownBold: Pass = (elements) => getFormatted(elements, ['**', VALUE, '**'], BOLD);
const getStucturedMarkdownItalic: Pass = (elements) => getFormatted(elements, ['*', VALUE, '*'], ITALIC);
const getStructuredCentered = pairOf('center', CENTERED);
const getStructuredLeft = pairOf('left', LEFT);
const getStructuredRight = pairOf('right', RIGHT);
const getStructuredSmall = pairOf('small', SMALL);
const getStructuredXSmall = pairOf('xsmall', XSMALL);
const getStructuredSubscript = pairOf('sub', SUBSCRIPT);
const getStructuredSuperscript = pairOf('sup', SUPERSCRIPT);

/** The order is part of the text format: a tag works inside another one only when its kind comes later here. */
export const getStructuredText = (text: string, bindings: MarkupBindings): ColorTextElement[] =>
  [
    getStructuredBold,
    getStructuredItalic,
    getStructuredUnderline,
    getStructuredStrikethrough,
    getStructuredLink(bindings),
    getStructuredNewLine,
    getStructuredImage,
    getStructuredLinkedImage(bindings),
    getStucturedMarkdownBold,
    getStucturedMarkdownItalic,
    getStructuredCentered,
    getStructuredLeft,
    getStructuredRight,
    getStructuredSmall,
    getStructuredXSmall,
    getStructuredSubscript,
    getStructuredSuperscript,
  ].reduce((elements, pass) => pass(elements), getStructuredColor(text));
