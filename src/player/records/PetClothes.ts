import { notify } from '#core/GameFacade';

declare module '#core/Notifications' {
  interface Notifications {
    /** The body is the previous task, if the task was replaced or has progressed. */
    UPDATE_PET_CLOTHES_INFO: ClothesTask | undefined;
  }
}

export interface ClothesTask {
  cur_task_id?: number;
  /** 1 running, 2 reward claimable, below 0 no task. */
  task_state: number;
  /** Server seconds. */
  accept_time: number;
}

/** The task that earns clothes for the home's dog. */
export class PetClothes {
  petClothesData: { cur_task_info: ClothesTask } | null = null;

  updatePetClothesInfo(data: { cur_task_info: ClothesTask }): void {
    const before = this.petClothesData?.cur_task_info;
    const now = data.cur_task_info;
    const isOther = before?.cur_task_id !== now.cur_task_id || before?.task_state !== now.task_state;
    this.petClothesData = data;
    notify('UPDATE_PET_CLOTHES_INFO', before?.cur_task_id && isOther ? { ...before } : undefined);
  }
}
