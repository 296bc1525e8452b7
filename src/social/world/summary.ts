/*
 * Turns a world message into a short line by its type. Player texts get a leading colon and are
 * shortened, while the other types fill a text of the current language with details of the dog or
 * family. Where those details are missing, a more general text takes their place.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  A_FAMILY_RECRUITS,
  FAMILY_RECRUITS,
  FOUND_A_DOG,
  PAT_MY_PET,
  SENT_A_MESSAGE,
  SENT_A_STICKER,
  STICKER_SUMMARY,
} from '#config/TextId';
import { gradeRow, kindRow } from '#dogs/model/tables';
import { renderPetEnumStr } from '#dogs/model/texts';
import type { PetBreedInfo } from '#dogs/model/wire';
import { TextUtils } from '#util/text/TextUtils';
import { SocialMessageType as Type } from '../model/enums';
import type { WorldMessage } from '../model/records';
import { EMOTION_CODE } from '../text/emotions';

/**
 * Called without `GameLanguage` as their `this`, so neither function may rely on it.
 */
const { getTextById: text, getFormatTextByTextID: format } = GameLanguage;

/** A world message as one line of plain text. */
export function summaryOf({ msg_type, msg_meta }: WorldMessage): string {
  switch (msg_type) {
    case Type.TEXT:
      // Sticker codes are replaced before the line is shortened, so a code can't be cut in half.
      return shortened(`:${msg_meta.text.replace(EMOTION_CODE, text(STICKER_SUMMARY))}`);
    case Type.DAUT_PET: {
      const pet = msg_meta.pet_info;
      // Levels count from 0 here but from 1 in the text: level 4 is shown as 5.
      return pet ? format(PAT_MY_PET, { val0: pet.level + 1, val1: pet.petName }) : text(SENT_A_STICKER);
    }
    case Type.PET_SHOWOFF:
      return renderPetEnumStr(msg_meta.pet_info);
    case Type.PET_BOX_MSG:
      return dogFromBagText(FOUND_A_DOG, msg_meta.pet_info);
    case Type.FAMILY_RECRUIT: {
      const name = msg_meta.family_info?.name;
      return name ? format(FAMILY_RECRUITS, { val0: name }) : text(A_FAMILY_RECRUITS);
    }
    default:
      return text(SENT_A_MESSAGE);
  }
}

export function dogFromBagText(
  textId: 101116 | 101120,
  { evaluate, type, race_ratio }: PetBreedInfo,
): string {
  const petname = GameLanguage.checkLabelText(kindRow(type)?.cName ?? '');
  return format(textId, {
    level: gradeRow(evaluate)?.cLevel ?? '',
    petname,
    purity: Math.floor(race_ratio / 100),
  });
}

function shortened(line: string): string {
  // Spreading splits by code point, so the slice below can't break a surrogate pair.
  const fitting = [...TextUtils.cutTextLength(line, 13)];
  // A second limit, for lines that still have more than 18 characters: `:abcdefghijklmnopqrs` ends
  // up as its first 15 and the dots.
  const kept = (fitting.length > 18 ? fitting.slice(0, 15) : fitting).join('');
  return kept === line ? line : `${kept}...`;
}
