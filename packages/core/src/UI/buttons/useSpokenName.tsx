import { type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The texts that a screen reader finds there. */
function textsIn(node: Node): string[] {
  if (node instanceof Element && node.getAttribute('aria-hidden') === 'true') {
    return [];
  }
  return node.nodeType === Node.TEXT_NODE ? [node.textContent?.trim() ?? ''] : [...node.childNodes].flatMap(textsIn);
}

/** Whole words, so that "okay" doesn't stand for "OK". */
const wordsOf = (text: string) => (text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? []).join(' ');

/** A label counts only where it says all that can be seen. It is compared after drawing: what a component shows, nobody knows before. */
function isSaidBy(label: string, content: unknown): boolean {
  const texts = globalThis.document && content instanceof Element ? textsIn(content) : [];
  const said = ` ${wordsOf(label)} `;
  return texts.map(wordsOf).every((words) => words === '' || said.includes(` ${words} `));
}

/**
 * The text that everybody sees is the name of a control, also for a screen reader and for those who speak to their phone. A label
 * names what shows a picture alone, or says more than the text.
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

/** No box of its own: the control lays out what stands in it. */
const styles = StyleSheet.create({ content: { display: 'contents' } });
