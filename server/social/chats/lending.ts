/*
 * Lets a player ask for another player's dog and lets the owner agree or refuse, with the state of
 * the loan kept in the messages of their shared conversation. A request is posted as WAITING. The
 * owner's answer changes that message, posts a second one and, if they agree, records the loan and
 * puts the key of the answer in the borrower's `loan_answers`. After the borrower's later requests
 * those keys are checked, and an answer whose loan is over becomes LAPSED. Simulated neighbours
 * answer through the same handler as people.
 */
import {
  ALREADY_LENT,
  DOG_NOT_LENT,
  LOAN_ALREADY_ASKED,
  LOAN_ANSWERED,
  LOAN_GRANTED,
  LOAN_REFUSED,
  LOAN_REQUESTED,
  NO_LOAN_REQUEST,
} from '#config/TextId';
import type { BorrowMessage } from '#dogs/lending/wire';
import { isSameDog } from '#dogs/model/rules';
import type { DogKey } from '#dogs/model/wire';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { actAs } from '#server/neighbours/actAs';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { LoanState, SocialMessageType } from '#social/model/enums';
import type { MatingMeta } from '#social/model/records';
import type { MessageKey } from '#social/model/wire';
import { adultsOf } from '../../dogs/kennel/dogs';
import { giveFriendlyFood } from '../../dogs/kennel/friendlyFood';
import { grantLoan, hasLoan } from '../../dogs/mating/loans';
import { reactLater } from '../chatter';
import { playerNamed } from '../players/profiles';
import { conversationOf, postChat, pushChanged } from './conversations';

declare module '#server/State' {
  interface PlayerState {
    /** The answers that granted the player a loan, until that has been used or has run out. */
    loan_answers: MessageKey[];
  }
}

/** Borrowing a dog for mating: a request and its answer, both private messages. Neighbours agree. */
export const lending: Feature = {
  newPlayer: () => ({ loan_answers: [] }),

  afterRequest: (session) => {
    const { player } = session;
    // A key stays in the list while its loan lasts. With no keys, the list isn't replaced.
    if (player.loan_answers.length > 0)
      player.loan_answers = player.loan_answers.filter((key) => !markIfLapsed(session, key));
  },

  handlers: {
    'breed_pet/req_mate': ({ player_id, type, index }, session) => {
      const { server, player } = session;
      const owner = playerNamed(session, player_id);
      const pet_info = adultOf(owner, { type: text(type), index: whole(index) });
      if (!pet_info?.accept_mate) throw new Refused(textReason(DOG_NOT_LENT));
      if (hasLoan(session, { ownerId: player_id, type, index })) throw new Refused(textReason(ALREADY_LENT));
      // The conversation holds requests in both directions, so the owner's id has to match as well
      // as the dog.
      const isWaiting = ({ msg_meta }: BorrowMessage) =>
        msg_meta.state === LoanState.WAITING &&
        msg_meta.owner_id === player_id &&
        isSameDog(msg_meta.pet_info, pet_info);
      if (loanMessages(player, owner).some(isWaiting)) throw new Refused(textReason(LOAN_ALREADY_ASKED));

      const request = post(session, owner, {
        type: 'req',
        owner_id: player_id,
        pet_info,
        state: LoanState.WAITING,
      });
      // The neighbour will be the one acting, so `player_id` names the borrower here, and
      // `msg_index` the request just posted.
      const answer = { player_id: player.user_id, msg_index: request.index, agree: 1 } as const;
      reactLater(session, owner, (neighbour) => actAs(server, neighbour, 'breed_pet/auth_mate', answer));
      return {};
    },

    'breed_pet/auth_mate': ({ player_id, msg_index, agree }, session) => {
      const { server, player } = session;
      const borrower = playerNamed(session, player_id);
      const msg = loanMessages(player, borrower).find(({ index }) => index === msg_index);
      // Both players find the request in this conversation. The check of `owner_id` keeps
      // borrowers from granting their own.
      if (msg?.msg_meta.type !== 'req' || msg.msg_meta.owner_id !== player.user_id)
        throw new Refused(textReason(NO_LOAN_REQUEST));
      const meta = msg.msg_meta;
      if (meta.state !== LoanState.WAITING) throw new Refused(textReason(LOAN_ANSWERED), { msg });
      const accept = whole(agree, 0, 1) as 0 | 1;
      // The dog may have gone since the request was made. A refusal doesn't need it.
      if (accept && !adultOf(player, meta.pet_info)) throw new Refused(textReason(DOG_NOT_LENT));

      // `meta` is the object inside `msg`, so the pushed and returned message shows the new state.
      // The answer below copies it too, so this has to come first.
      meta.state = accept ? LoanState.GRANTED : LoanState.REFUSED;
      pushChanged(session, borrower, msg);
      const { index } = post(session, borrower, { ...meta, type: 'resp', accept });
      if (!accept) return { player_id, msg_index, msg, reward: [] };
      grantLoan({ server, player: borrower }, player.user_id, meta.pet_info);
      // This is the index of the answer, not of the request: the answer is the message that lapses
      // later.
      borrower.loan_answers.push({ player_id: player.user_id, index });
      const amount = server.table('breed_pet/args').AUTH_DOG_FOOD_RED_POCKET;
      return { player_id, msg_index, msg, reward: giveFriendlyFood(session, amount) };
    },
  },
};

/**
 * The text follows from the message: 'req' gives LOAN_REQUESTED, 'resp' with `accept` 1 gives
 * LOAN_GRANTED, and with 0 LOAN_REFUSED.
 */
function post(sender: Actor, receiver: PlayerState, msg_meta: MatingMeta) {
  const content = textReason(
    msg_meta.type === 'req' ? LOAN_REQUESTED : msg_meta.accept ? LOAN_GRANTED : LOAN_REFUSED,
  );
  return postChat(sender, receiver, { msg_type: SocialMessageType.PET_MATING, content, msg_meta });
}

/** Returns whether the loan that an answer granted is over. */
function markIfLapsed(borrower: Actor, key: MessageKey): boolean {
  const owner = playerNamed(borrower, key.player_id);
  const answer = loanMessages(borrower.player, owner).find(({ index }) => index === key.index);
  // Without its message there is nothing left to mark, so the key can go.
  if (!answer) return true;
  if (hasLoan(borrower, { ...answer.msg_meta.pet_info, ownerId: owner.user_id })) return false;
  answer.msg_meta.state = LoanState.LAPSED;
  pushChanged(borrower, owner, answer);
  return true;
}

/**
 * Requests and answers of both players, whichever of them is passed first.
 */
function loanMessages(a: PlayerState, b: PlayerState): BorrowMessage[] {
  return conversationOf(a, b).filter((chat) => chat.msg_type === SocialMessageType.PET_MATING);
}

function adultOf(owner: PlayerState, key: DogKey) {
  return adultsOf(owner).find((dog) => isSameDog(dog, key));
}
