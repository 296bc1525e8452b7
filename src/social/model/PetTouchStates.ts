import { PetTouchState } from './enums';

/** Whether the player may pat other players' home pets, as far as the server has reported it. */
export class PetTouchStates {
  private readonly _player_pet_touch_states = new Map<string, PetTouchState>();

  addOrUpdatePlayerPetTouchState(
    states: readonly { player_id: string; pet_id: string; state?: PetTouchState }[],
  ): void {
    for (const { player_id, pet_id, state } of states)
      if (state !== undefined) this._player_pet_touch_states.set(`${player_id}/${pet_id}`, state);
  }

  getPlayerPetTouchState(player_id: string, pet_id: string): PetTouchState {
    return this._player_pet_touch_states.get(`${player_id}/${pet_id}`) ?? PetTouchState.READY;
  }
}
