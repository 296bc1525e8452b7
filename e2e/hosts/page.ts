import { HOST_GLOBALS, type StandInName } from '#testing/hosts/globals';
import { standIn } from './standIn';

// What a host's page provides before the game's scripts run.

declare const CHANNEL: StandInName;

Object.assign(globalThis, HOST_GLOBALS[CHANNEL](standIn));
