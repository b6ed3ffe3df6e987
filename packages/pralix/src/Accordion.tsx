import { useRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { AccordionRow, type AccordionItem, type AccordionRowHandle } from './parts';

export interface AccordionProps {
  list: AccordionItem[];
  style?: StyleProp<ViewStyle>;
  animate?: boolean;
  /** Lets several rows stay open. */
  disableAutoClose?: boolean;
}

export function Accordion({ list, style, animate, disableAutoClose = false }: AccordionProps) {
  const rows = useRef(new Map<number, AccordionRowHandle>());
  const closeOthers = (opened: number) => {
    rows.current.forEach((row, index) => {
      if (index !== opened) {
        row.changeStatus(false);
      }
    });
  };
  return (
    <View style={style}>
      {list.map((item, index) => (
        <AccordionRow
          key={`accordion-${item.name}`}
          {...item}
          animate={animate}
          ref={(row) => {
            if (row) {
              rows.current.set(index, row);
            } else {
              rows.current.delete(index);
            }
          }}
          onOpen={() => {
            if (!disableAutoClose) {
              closeOthers(index);
            }
            item.onOpen?.();
          }}
        />
      ))}
    </View>
  );
}
