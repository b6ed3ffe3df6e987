import { roomAttributes } from './roomAttributes';

test('matches study groups by their full names, because several have the same ending', () => {
  const told = (...groups: string[]) =>
    Object.entries(roomAttributes(groups))
      .filter(([, isIn]) => isIn)
      .map(([attribute]) => attribute);
  expect(told('hb_pilot_intervention_group')).toEqual(['in_anwendertest_hb']);
  expect(told('pilot_intervention_group', 'ibs_study')).toEqual(['in_anwendertest_ibs', 'in_rct_ibs']);
  expect(roomAttributes([])).toEqual({
    in_anwendertest_hb: false,
    in_anwendertest_ibd: false,
    in_anwendertest_ibs: false,
    in_rct_ibs: false,
  });
});
