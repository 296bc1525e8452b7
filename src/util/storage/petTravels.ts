import { LocalStorageMgr } from './LocalStorageMgr';

/** The emergencies of one dog's travel. An id of -1 means none. */
export interface TravelEmergencies {
  /** Server time in seconds. */
  nextEmergencyTime: number;
  nextEmergencyId: number;
  /** The emergency currently shown to the player. */
  curEmergencyId: number;
  /** All emergencies drawn so far, in order. */
  emergencyIds: number[];
  emergencyCnt: number;
  /** The player's answer to the current one. */
  choice: number;
}

/** By dog id, then by travel id. */
type TravelMap = Record<string, Record<string, TravelEmergencies> | undefined>;

export type TravelArea = '111' | '222' | '333' | '444';

const EMERGENCIES = 'pet_travel_emergencies';
const LAST_AREA = 'last_pet_travel_area';

/** The record of a dog's travel, created on first access. */
export function getPetTravelSpecific(petId: number | string, travelId: number | string): TravelEmergencies {
  const map = readMap();
  const found = map[petId]?.[travelId];
  if (found) return found;
  const created: TravelEmergencies = {
    nextEmergencyTime: -1,
    nextEmergencyId: -1,
    curEmergencyId: -1,
    emergencyIds: [],
    emergencyCnt: 0,
    choice: -1,
  };
  map[petId] = { ...map[petId], [travelId]: created };
  LocalStorageMgr.setUserJSON(EMERGENCIES, map);
  return created;
}

/** Forgets a pet's emergencies when it sets off, since travels repeat. */
export function clearEmergencies(petId: number | string): void {
  LocalStorageMgr.setUserJSON(EMERGENCIES, { ...readMap(), [petId]: undefined });
}

export function updateNextEmergency(
  petId: number | string,
  travelId: number | string,
  nextEmergencyId: number,
  nextEmergencyTime: number,
): void {
  change(petId, travelId, (record) => {
    record.emergencyIds.push(nextEmergencyId);
    record.emergencyCnt++;
    Object.assign(record, { nextEmergencyId, nextEmergencyTime });
  });
}

/** Makes the next emergency the current one, not yet answered by the player. */
export function setToCurEmergency(petId: number | string, travelId: number | string): void {
  change(petId, travelId, (record) => {
    if (record.curEmergencyId === record.nextEmergencyId) return;
    record.curEmergencyId = record.nextEmergencyId;
    record.choice = -1;
  });
}

export function updateChoice(petId: number | string, travelId: number | string, choice: number): void {
  change(petId, travelId, (record) => {
    record.choice = choice;
  });
}

/** The area that was chosen last. */
export function getLastPetTravelArea(): TravelArea {
  const area = LocalStorageMgr.getJSON<TravelArea>(LAST_AREA);
  if (area) return area;
  setLastPetTravelArea('111');
  return '111';
}

export function setLastPetTravelArea(area: TravelArea): void {
  LocalStorageMgr.setJSON(LAST_AREA, area);
}

function readMap(): TravelMap {
  return LocalStorageMgr.getUserJSON<TravelMap>(EMERGENCIES) ?? {};
}

/** Updates a travel's record; does nothing if it has none. */
function change(
  petId: number | string,
  travelId: number | string,
  edit: (record: TravelEmergencies) => void,
): void {
  const map = readMap();
  const record = map[petId]?.[travelId];
  if (!record) return;
  edit(record);
  LocalStorageMgr.setUserJSON(EMERGENCIES, map);
}
