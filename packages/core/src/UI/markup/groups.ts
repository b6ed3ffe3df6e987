/*
 * Collects the flat list of parsed elements into the lines that the renderer draws as separate
 * text blocks. An element joins the last group only if both its alignment and its size match.
 */
import { ColorTextFormatting, type ColorTextElement } from '@kelvo/pralix';

/** Consecutive elements with the same alignment and size. Each group starts on a new line. */
export interface ColorTextGroup {
  alignment: 'left' | 'center' | 'right';
  size: 'normal' | 'small' | 'xsmall';
  elements: ColorTextElement[];
}

const { CENTERED, RIGHT, SMALL, XSMALL } = ColorTextFormatting;

/**
 * An element has a single format, so a centred one always has normal size and a small one is
 * always left-aligned.
 */
const alignmentOf = ({ formatting }: ColorTextElement) => (formatting === CENTERED ? 'center' : formatting === RIGHT ? 'right' : 'left');
const sizeOf = ({ formatting }: ColorTextElement) => (formatting === SMALL ? 'small' : formatting === XSMALL ? 'xsmall' : 'normal');

export function getGroups(elements: ColorTextElement[]): ColorTextGroup[] {
  const groups: ColorTextGroup[] = [];
  for (const element of elements) {
    const group = groups.at(-1);
    const alignment = alignmentOf(element);
    const size = sizeOf(element);
    if (group?.alignment === alignment && group.size === size) {
      group.elements.push(element);
    } else {
      groups.push({ alignment, size, elements: [element] });
    }
  }
  // Blank groups go only at the end, because they still separate their neighbours: two centred
  // texts with a newline between them stay two lines.
  return groups.filter((group) => group.elements.some(({ value, formatting }) => formatting !== undefined || value.trim() !== ''));
}
