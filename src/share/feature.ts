/*
 * Gathers the share features into one list, adding one of its own that holds nothing but the
 * command for the host's pages.
 */
import type { Feature } from '#scene/Feature';
import { feedback } from './feedback/feature';
import { groupRedBag } from './groupRedBag/feature';
import { links } from './links/feature';
import { record } from './record/feature';
import { SharePagesCommand } from './SharePagesCommand';
import { support } from './support/feature';

/** The pages that depend on the host. */
const hostPages: Feature = { commands: [SharePagesCommand] };

export const shareFeatures: readonly Feature[] = [hostPages, links, support, feedback, groupRedBag, record];
