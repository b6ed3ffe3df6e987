/** The room attributes by which the support team recognises study members, each with its user group. */
const groupOf = {
  in_anwendertest_hb: 'hb_pilot_intervention_group',
  in_anwendertest_ibd: 'ibd_pilot_intervention_group',
  in_anwendertest_ibs: 'pilot_intervention_group',
  in_rct_ibs: 'ibs_study',
};

export const roomAttributes = (groups: readonly (string | null)[]): Record<string, boolean> =>
  Object.fromEntries(Object.entries(groupOf).map(([attribute, group]) => [attribute, groups.includes(group)]));
