/** The arena and its teams. */
export default {
  62500001: { cn: '队伍里还没有狗狗', en: 'Each team needs at least one dog' },
  62500002: { cn: '队伍里有不属于你的狗狗', en: 'A dog of the team isn’t yours' },
  62500003: { cn: '每只狗狗只能上场一次', en: 'Each dog can only be in one team' },
};
