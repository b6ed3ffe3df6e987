import { deviceKeys } from '../model/deviceKeys';

export const useDeviceKeys = () => deviceKeys;
