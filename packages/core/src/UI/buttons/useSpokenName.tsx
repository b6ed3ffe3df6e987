import { type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The texts in a node that screen readers find, so without `aria-hidden` parts. */
function textsIn(node: Node): string[] {
  if (node instanceof Element && node.getAttribute('aria-hidden') === 'true') {
    return [];
  }
  return node.nodeType === Node.TEXT_NODE ? [node.textContent?.trim() ?? ''] : [...node.childNodes].flatMap(textsIn);
}

/** Reduces a text to its words, so that only whole words are compared: the label "okay" doesn't contain the text "OK". */
const wordsOf = (text: string) => (text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []).join(' ');

/** Whether the label contains every visible text of the content. This needs the rendered content, because it reads the DOM. */
function isSaidBy(label: string, content: unknown): boolean {
  const texts = globalThis.document && content instanceof Element ? textsIn(content) : [];
  const said = ` ${wordsOf(label)} `;
  return texts.map(wordsOf).every((words) => words === '' || said.includes(` ${words} `));
}

/**
 * Decides whether a control gets its `label` as accessible name. By default its visible text is the name, so that screen readers and
 * voice control use the words on the screen. The label is used only if there is no visible text, or if the label contains all of it.
 */
export function useSpokenName(label: string | undefined, children: ReactNode): { name: string | undefined; content: ReactNode } {
  const shown: RefObject<View | null> = useRef(null);
  const [isNeeded, setNeeded] = useState(true);
  useLayoutEffect(() => {
    setNeeded(!label || isSaidBy(label, shown.current));
  }, [label, children]);
  return {
    name: isNeeded ? label : undefined,
    content: label ? (
      <View ref={shown} style={styles.content}>
        {children}
      </View>
    ) : (
      children
    ),
  };
}

/** With `display: contents` the wrapper has no box of its own, so the control lays out the children directly. */
const styles = StyleSheet.create({ content: { display: 'contents' } });
