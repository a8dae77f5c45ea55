/** Each of these types has one card in battle; totems work by themselves. */
export const equipSkillTypes = ['tech', 'summon', 'disaster'];
