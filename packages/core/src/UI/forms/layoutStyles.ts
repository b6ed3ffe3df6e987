import { StyleSheet, type ViewStyle } from 'react-native';

/** `family('marginB', 'marginBottom', [5, 10])` → marginB5, marginB10 */
function family<Name extends string, Property extends keyof ViewStyle, Points extends number>(
  name: Name,
  property: Property,
  points: readonly Points[],
) {
  type Family = { [Key in `${Name}${Points}`]: Record<Property, number> };
  return Object.fromEntries(points.map((value) => [`${name}${value}`, { [property]: value }] as const)) as unknown as Family;
}

const paddings = [0, 5, 10, 15, 20, 30, 40, 50] as const;

export const layoutStyles = StyleSheet.create({
  ...family('margin', 'margin', [0, 5, 10, 15, 20, 24, 30, 40, 50]),
  ...family('marginV', 'marginVertical', [0, 5, 10, 15, 20, 30, 40, 50]),
  ...family('marginH', 'marginHorizontal', [0, 5, 10, 15, 20, 24, 30, 40, 50]),
  ...family('marginB', 'marginBottom', [0, 5, 10, 15, 20, 24, 30, 40, 50]),
  ...family('marginL', 'marginLeft', [0, 5, 10, 15, 20, 24, 30, 40, 50]),
  ...family('marginR', 'marginRight', [0, 5, 10, 20, 24, 30, 40, 50]),
  ...family('marginT', 'marginTop', [0, 5, 10, 15, 20, 30, 40, 50]),
  ...family('padding', 'padding', [...paddings, 24]),
  ...family('paddingV', 'paddingVertical', paddings),
  ...family('paddingH', 'paddingHorizontal', paddings),
  ...family('paddingB', 'paddingBottom', [...paddings, 60]),
  ...family('paddingR', 'paddingRight', paddings),
  ...family('paddingL', 'paddingLeft', paddings),
  ...family('paddingT', 'paddingTop', paddings),

  flex: { flex: 1 },
  flexGrow: { flexGrow: 1 },
  flexWrap: { flexWrap: 'wrap' },
  row: { flexDirection: 'row' },
  flexRow: { flexDirection: 'row', alignItems: 'stretch' },
  flexColumn: { flex: 1, flexDirection: 'column', alignItems: 'stretch' },

  flexStart: { justifyContent: 'flex-start' },
  spaceAround: { justifyContent: 'space-around' },
  spaceBetween: { justifyContent: 'space-between' },
  justifyEnd: { justifyContent: 'flex-end' },
  justifyCenter: { justifyContent: 'center' },

  alignCenter: { alignItems: 'center' },
  alignEnd: { alignItems: 'flex-end' },
  alignStart: { alignItems: 'flex-start' },
  alignSelfStart: { alignSelf: 'flex-start' },
  alignSelfCenter: { alignSelf: 'center' },
  alignSelfEnd: { alignSelf: 'flex-end' },
  alignSelfStretch: { alignSelf: 'stretch' },
  centerAll: { alignItems: 'center', justifyContent: 'center' },

  absolute: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  absoluteTop: { position: 'absolute', top: 0, left: 0, right: 0 },
  absoluteTopLeft: { position: 'absolute', top: 0, left: 0 },
  absoluteTopRight: { position: 'absolute', top: 0, right: 0 },
  absoluteBottom: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  absoluteBottomLeft: { position: 'absolute', bottom: 0, left: 0 },
  absoluteBottomRight: { position: 'absolute', bottom: 0, right: 0 },

  textAlignCenter: { textAlign: 'center' },
  textAlignRight: { textAlign: 'right' },
  textAlignLeft: { textAlign: 'left' },

  container: { flex: 1, backgroundColor: 'white' },
  roundedCorner: { borderRadius: 6 },
  globalPadding: { paddingHorizontal: 15, paddingVertical: 10 },
});
