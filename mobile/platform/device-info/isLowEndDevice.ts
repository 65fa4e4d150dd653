import { deviceYearClass, totalMemory } from 'expo-device';

const LITTLE_MEMORY = 3 * 1024 ** 3;

const answer = (totalMemory ?? LITTLE_MEMORY) < LITTLE_MEMORY || (deviceYearClass ?? 2020) < 2016;

/** Whether effects should be thinned out here. Never changes while the app runs. */
export const isLowEndDevice = () => answer;
