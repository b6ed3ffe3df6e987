import { useUserGroups } from '../../../Account';
import { FlareUpProgramScreen } from './FlareUpProgramScreen';
import { ProgramScreen } from './ProgramScreen';

export function ProgramTabScreen() {
  const { userInFlareUp } = useUserGroups();
  return userInFlareUp ? <FlareUpProgramScreen /> : <ProgramScreen />;
}
