import { isValidElement, type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';

/** The texts in a drawing. What a component of its own will make of it is not known yet. */
function textsIn(node: ReactNode): string[] {
  if (typeof node === 'string' || typeof node === 'number') {
    return [String(node)];
  }
  if (Array.isArray(node)) {
    return node.flatMap(textsIn);
  }
  return isValidElement<{ children?: ReactNode }>(node) ? textsIn(node.props.children) : [];
}

/**
 * A screen reader reads a control's label in place of what stands in it, and many labels only name the control for our walks.
 * So the content is read as its description, unless the label says all of it.
 */
export function useSpokenContent(label: string | undefined, children: ReactNode): { description: object; content: ReactNode } {
  const id = useId();
  if (!label) {
    return { description: {}, content: children };
  }
  const texts = textsIn(children);
  const saysAll = texts.length > 0 && texts.every((text) => label.toLowerCase().includes(text.toLowerCase()));
  return {
    description: saysAll ? {} : { 'aria-describedby': id }, // React Native's types lack it
    content: (
      <View nativeID={id} style={styles.content}>
        {children}
      </View>
    ),
  };
}

/** No box of its own: the control lays out what stands in it. */
const styles = StyleSheet.create({ content: { display: 'contents' } });
