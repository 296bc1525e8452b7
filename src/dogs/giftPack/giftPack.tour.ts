/*
 * Adds a tour stop for the dog pack: it sets up a yard with test payments, makes the player
 * eligible, asks for the pack and taps the right arrow once the page has opened.
 */
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TourStops } from '#tools/tour/stops';
import { tourYard } from '#tools/tour/tourYard';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import { CommonPetGiftView } from './CommonPetGiftView';

export default {
  'dogShop/giftPack': async () => {
    const game = await tourYard();
    useTestPayment(sdkPlatform()!);
    // Must come before the query, since the offer depends on this count.
    game.player.dog_shop.paid_cnt = 10;
    CommonPetGiftMgr.getInstance().sendReqQueryPetGiftPackInfo();
    tap((await game.opened(CommonPetGiftView)).btnRight);
    await game.advance(600);
  },
} satisfies TourStops;
