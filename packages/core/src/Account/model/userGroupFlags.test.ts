/*
 * Checks that hasShamApp needs the control group and ends once a group name ends in
 * 'sham_app_completed'.
 */
import { userGroupFlags } from './userGroupFlags';

test.each([
  [['ibs_study', 'ibs_control_group'], true],
  [['ibs_study', 'ibs_control_group', 'sham_app_completed'], false],
  [['ibs_study', 'ibs_intervention_group'], false],
])('gives the reduced app to the control group until the user has completed it (%j)', (groups, hasShamApp) => {
  expect(userGroupFlags(groups).hasShamApp).toBe(hasShamApp);
});
