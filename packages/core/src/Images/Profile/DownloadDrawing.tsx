import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';

/** A folder with papers, on its way into the phone. */
export const DownloadDrawing = drawing(375, 190, ({ primary }) => (
  <>
    <Path d="M66 104c-6-48 44-86 118-84s132 26 134 78-58 74-126 74-120-20-126-68Z" fill={primary} opacity={0.14} />
    <Circle cx={72} cy={46} r={6} fill={primary} opacity={0.4} />
    <Circle cx={308} cy={40} r={9} fill="#9775C1" opacity={0.4} />
    <Circle cx={322} cy={142} r={5} fill={primary} opacity={0.5} />
    <Rect x={142} y={16} width={92} height={164} rx={14} fill="#0E103A" />
    <Rect x={149} y={26} width={78} height={144} rx={7} fill="#fff" />
    <Rect x={176} y={20} width={24} height={3} rx={1.5} fill="#fff" opacity={0.5} />
    <G transform="rotate(-7 188 78)">
      <Rect x={166} y={46} width={40} height={50} rx={4} fill="#fff" stroke="#0E103A" strokeWidth={2} />
      <Path d="M173 57h26M173 65h26M173 73h16" stroke="#9775C1" strokeWidth={3} strokeLinecap="round" />
    </G>
    <Path d="M158 80a5 5 0 0 1 5-5h15l6 7h29a5 5 0 0 1 5 5v26a5 5 0 0 1-5 5h-50a5 5 0 0 1-5-5Z" fill={primary} />
    <Path d="M188 128v24M178 143l10 10 10-10" stroke={primary} strokeWidth={6} strokeLinecap="round" strokeLinejoin="round" />
  </>
));
